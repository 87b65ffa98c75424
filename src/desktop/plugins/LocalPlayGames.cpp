#include "desktop/plugins/LocalPlayGames.h"

#include "engine/core/Digest.h"
#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "engine/storage/Files.h"

using namespace Engine;
using Tambrel::GooglePermission, Tambrel::LeaderboardTimeSpan, Tambrel::NativeAchievement, Tambrel::NativeScore;

namespace Desktop {

namespace {

std::string PlayGamesFile() { return Files::PersistentFolder() + "/play-games.json"; }

int64_t UnixMillisecondsNow() { return DateTime::UtcNow().ToUnixSeconds() * 1000; }

void AddPermission(std::vector<GooglePermission>& permissions, GooglePermission permission) {
    if (!std::ranges::count(permissions, permission)) permissions.push_back(permission);
}

}  // namespace

void LocalPlayGames::Account::Describe(Describer<Account>& type) {
    ENGINE_FIELDS(Account, isSignedIn, player, permissions, achievements, scores, savedGame);
}

bool LocalPlayGames::SignIn() {
    return Change([this](Account& changed) {
        changed.isSignedIn = true;
        if (changed.player.id.empty()) changed.player = {RandomIdentifier(), "Player", "Player"};
        for (const GooglePermission permission : askedWithSignIn) AddPermission(changed.permissions, permission);
    });
}

void LocalPlayGames::SignOut() {
    Change([](Account& changed) { changed.isSignedIn = false; });
}

std::optional<Tambrel::NativeUserProfile> LocalPlayGames::Player() {
    const Account visible = Visible();
    return visible.isSignedIn ? std::optional(visible.player) : std::nullopt;
}

void LocalPlayGames::AskWithSignIn(GooglePermission permission) {
    std::unique_lock lock(mutex);
    AddPermission(askedWithSignIn, permission);
    lock.unlock();
    if (!HasPermission(permission)) Grant(permission);
}

bool LocalPlayGames::Grant(GooglePermission permission) {
    return Change([=](Account& changed) { AddPermission(changed.permissions, permission); });
}

bool LocalPlayGames::HasPermission(GooglePermission permission) {
    return std::ranges::count(Visible().permissions, permission) > 0;
}

bool LocalPlayGames::Unlock(const std::string& achievementId) {
    return Change([&](Account& changed) {
        if (std::ranges::count(changed.achievements, achievementId, &NativeAchievement::id)) return;
        changed.achievements.push_back(
            {.id = achievementId, .name = achievementId, .lastUpdatedTimestamp = UnixMillisecondsNow()});
    });
}

std::vector<NativeAchievement> LocalPlayGames::Achievements() { return Visible().achievements; }

bool LocalPlayGames::Submit(const std::string& board, int64_t score) {
    return Change([&](Account& changed) {
        std::vector<NativeScore>& scores = changed.scores[board];
        std::erase_if(scores, [=](const NativeScore& older) { return older.score <= score; });
        scores.push_back({score, UnixMillisecondsNow(), std::to_string(score), changed.player.id, 1});
    });
}

std::optional<NativeScore> LocalPlayGames::Best(const std::string& board, LeaderboardTimeSpan span) {
    const std::chrono::days length(span == LeaderboardTimeSpan::Daily ? 1 : 7);
    Account visible = Visible();
    for (const NativeScore& score : visible.scores[board]) {
        if (span == LeaderboardTimeSpan::AllTime || DateTime::UtcNow() - score.Date() < length) return score;
    }
    return std::nullopt;
}

std::vector<std::string> LocalPlayGames::Boards() {
    std::vector<std::string> boards;
    for (const auto& [board, scores] : Visible().scores) boards.push_back(board);
    return boards;
}

bool LocalPlayGames::SaveGame(const std::string& json) {
    return Change([&](Account& changed) { changed.savedGame = json; });
}

std::string LocalPlayGames::SavedGame() { return Visible().savedGame; }

LocalPlayGames::Account LocalPlayGames::Visible() {
    const std::lock_guard lock(mutex);
    return Stored().isSignedIn ? Stored() : Account();
}

bool LocalPlayGames::Change(const std::function<void(Account&)>& change) {
    const std::lock_guard lock(mutex);
    Account changed = Stored();
    change(changed);
    if (!changed.isSignedIn && !Stored().isSignedIn) return false;
    try {
        Files::Write(PlayGamesFile(), ToJsonText(changed, {.isIndented = true}));
    } catch (const FileError& error) {
        Log::Warning(error.what());
        return false;
    }
    account = std::move(changed);
    return true;
}

LocalPlayGames::Account& LocalPlayGames::Stored() {
    if (account) return *account;
    account = Account();
    try {
        if (Files::Exists(PlayGamesFile())) FillFromJsonText(*account, Files::ReadText(PlayGamesFile()));
    } catch (const Error& error) {
        Log::Warning(PlayGamesFile() + " is damaged: " + error.what());
    }
    return *account;
}

}  // namespace Desktop
