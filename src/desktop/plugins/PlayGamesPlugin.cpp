// The three classes of Play Games, in front of LocalPlayGames.
#include "desktop/plugins/LocalPlayGames.h"
#include "desktop/plugins/PluginThread.h"
#include "desktop/plugins/Plugins.h"
#include "desktop/plugins/SystemDialog.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Text.h"
#include "engine/json/JsonText.h"
#include "engine/tasks/MainThread.h"

using namespace Engine;
using Tambrel::GooglePermission, Tambrel::LeaderboardTimeSpan, Tambrel::LeaderboardType;

namespace Desktop {

namespace {

using SharedPlayGames = std::shared_ptr<LocalPlayGames>;

// Does the work on the plug-ins' thread, and tells the proxy what came of it.
void AnswerLater(JavaReference proxy, std::function<JavaValue()> work) {
    PluginThread::Post([proxy, work] {
        const JavaValue result = work();
        if (proxy) proxy->Call("OnCallback", {result});
    });
}

template <class T>
std::string ToPluginJson(const T& value) {
    return ToJsonText(value, {.hasEnumerationNumbers = true});
}

void ShowPlayGamesList(std::string title, std::function<std::vector<std::string>()> makeLines) {
    PluginThread::Post([title, makeLines] {
        const std::vector<std::string> lines = makeLines();
        const SystemDialog::Content content{
            title, lines.empty() ? "Nothing yet." : Join(lines, "\n"), true, {{"Close", [] {}}}};
        MainThread::Post([content] { SystemDialog::Show(content); });
    });
}

void DefineLocalUser(SharedPlayGames games) {
    JavaMembers plugin("com.xqlibset.XqSocialGPGS.XqLocalUserGPGS");
    plugin.Method("XqLocalUserGPGSIsAuthenticated", [games] { return games->Player().has_value(); });
    plugin.Method("XqLocalUserGPGSIsUnderage", [] { return false; });  // a local account has no age
    plugin.Method("XqLocalUserGPGSAuthenticate",
                  [games](JavaReference proxy) { AnswerLater(proxy, [games] { return games->SignIn(); }); });
    plugin.Method("XqLocalUserGPGSGetCurrentPlayerJSON", [games] {
        const auto player = games->Player();
        return player ? ToPluginJson(*player) : "";
    });
    JavaMachine::Define(std::move(plugin));
}

void AddAccountMethods(JavaMembers& plugin, SharedPlayGames games) {
    plugin.Method("XqSocialGPGSInit", [](JavaText /*webClientId*/) {});  // there is no server to be a client of
    plugin.Method("XqSocialGPGSSignOut", [games] { games->SignOut(); });
    plugin.Method("XqSocialGPGSGetServerAuthCode", [games] {
        const auto player = games->Player();
        return player ? "local-" + player->id : "";
    });
    plugin.Method("XqSocialGPGSHasPermission",
                  [games](int permission) { return games->HasPermission(static_cast<GooglePermission>(permission)); });
    plugin.Method("XqSocialGPGSRequestPermission", [games](int permission, JavaReference proxy) {
        AnswerLater(proxy, [=] { return games->Grant(static_cast<GooglePermission>(permission)); });
    });
}

void AddAchievementMethods(JavaMembers& plugin, SharedPlayGames games) {
    plugin.Method("XqSocialGPGSUnlockAchievement", [games](std::string id, JavaReference proxy) {
        AnswerLater(proxy, [=] { return games->Unlock(id); });
    });
    plugin.Method("XqSocialGPGSLoadAchievements", [games](JavaReference proxy) {
        AnswerLater(proxy, [games] { return ToPluginJson(games->Achievements()); });
    });
    plugin.Method("XqSocialGPGSShowAchievementsUI", [games] {
        ShowPlayGamesList("Achievements", [games] {
            std::vector<std::string> lines;
            for (const auto& achievement : games->Achievements()) lines.push_back(achievement.name);
            return lines;
        });
    });
}

void AddLeaderboardMethods(JavaMembers& plugin, SharedPlayGames games) {
    plugin.Method("XqSocialGPGSSubmitScore", [games](int64_t score, std::string board, JavaReference proxy) {
        AnswerLater(proxy, [=] { return games->Submit(board, score); });
    });
    // With one player, no list has more than one row.
    plugin.Method("XqSocialGPGSLoadScores",
                  [games](std::string board, int type, int span, int /*rowCount*/, JavaReference proxy) {
                      AnswerLater(proxy, [=]() -> std::string {
                          const auto best = games->Best(board, static_cast<LeaderboardTimeSpan>(span));
                          if (!best) return "";
                          const bool isOwn = static_cast<LeaderboardType>(type) == LeaderboardType::CurrentPlayer;
                          return isOwn ? ToPluginJson(*best) : ToPluginJson(std::vector{*best});
                      });
                  });
    plugin.Method("XqSocialGPGSShowLeaderboardUI", [games] {
        ShowPlayGamesList("Leaderboards", [games] {
            std::vector<std::string> lines;
            for (const std::string& board : games->Boards()) {
                if (const auto best = games->Best(board, LeaderboardTimeSpan::AllTime))
                    lines.push_back(board + ": " + best->displayScore);
            }
            return lines;
        });
    });
}

void DefineSavedGames(SharedPlayGames games) {
    // Only the plug-ins' thread touches them.
    struct Listeners {
        JavaReference saved, loaded;
    };
    const auto listeners = std::make_shared<Listeners>();

    JavaMembers plugin("com.xqlibset.XqSocialGPGS.XqSavedGamesGPGS");
    plugin.Method("XqSavedGamesGPGSInit", [games] { games->AskWithSignIn(GooglePermission::DriveAppFolder); });
    plugin.Method("XqSavedGamesGPGSSetCallbacks", [listeners](JavaReference saved, JavaReference loaded) {
        PluginThread::Post([=] { *listeners = {saved, loaded}; });
    });
    plugin.Method("XqSavedGamesGPGSSaveGameProgress", [games, listeners](std::string json) {
        PluginThread::Post([=] { PluginThread::CallBack(listeners->saved, {games->SaveGame(json)}); });
    });
    plugin.Method("XqSavedGamesGPGSLoadGameProgress", [games, listeners] {
        PluginThread::Post([=] { PluginThread::CallBack(listeners->loaded, {games->SavedGame()}); });
    });
    plugin.Method("XqSavedGamesGPGSDeleteGameProgress",
                  [games] { PluginThread::Post([games] { games->SaveGame(""); }); });
    JavaMachine::Define(std::move(plugin));
}

}  // namespace

void InstallPlayGamesPlugin() {
    const auto games = std::make_shared<LocalPlayGames>();
    JavaMembers social("com.xqlibset.XqSocialGPGS.XqSocialGPGS");
    AddAccountMethods(social, games);
    AddAchievementMethods(social, games);
    AddLeaderboardMethods(social, games);
    JavaMachine::Define(std::move(social));
    DefineLocalUser(games);
    DefineSavedGames(games);
}

}  // namespace Desktop
