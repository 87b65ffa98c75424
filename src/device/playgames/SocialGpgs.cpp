/*
 * Turns calls of the social interface into static calls of the plug-in and its JSON answers into
 * achievement and score objects. Requests that take time pass a proxy of a callback along; for
 * lists, a lambda first reads the JSON, wraps each entry in an object that also gets this
 * SocialGpgs, and then calls the caller back. Since shared_from_this is used throughout, a
 * shared_ptr must own the object before it is activated or asked for anything of the kind.
 */
#include "device/playgames/SocialGpgs.h"

#include "device/bridge/XqAndroidJavaCallback.h"
#include "device/bridge/XqAndroidJavaSingletone.h"
#include "device/playgames/AchievementGpgs.h"
#include "device/playgames/GpgsJson.h"
#include "device/playgames/LeaderboardGpgs.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel {

using SocialClass = XqAndroidJavaSingletone<SocialGpgs::XqSocialGPGS>;

// The player's own score comes by itself, all others as a list.
static std::optional<std::vector<NativeScore>> ReadNativeScores(const std::string& json, LeaderboardType type) {
    if (type != LeaderboardType::CurrentPlayer) return ReadGpgsJson<std::vector<NativeScore>>(json);
    const std::optional<NativeScore> own = ReadGpgsJson<NativeScore>(json);
    // A single score becomes a list of one, so LoadScores can treat both forms alike. An
    // unreadable answer stays nothing and isn't mistaken for an empty list.
    return own ? std::optional(std::vector{*own}) : std::nullopt;
}

SocialGpgs::SocialGpgs(std::shared_ptr<ILocalUserGpgs> localUser, const IGpgsSettings* settings)
    : localUser(std::move(localUser)) {
    // An empty id counts as none, which keeps GetServerAuthCode from asking the plug-in for a
    // code.
    if (settings && !settings->WebClientId().empty()) webClientId = settings->WebClientId();
}

void SocialGpgs::Activate() {
    CustomDebug::Log("Activate social for Android");
    Social::SetActive(shared_from_this());
    SocialClass::CallStatic("XqSocialGPGSInit", {webClientId});
}

void SocialGpgs::SignOut() { SocialClass::CallStatic("XqSocialGPGSSignOut"); }

std::string SocialGpgs::GetServerAuthCode() {
    // Without a client id the answer is an empty text and the plug-in isn't called.
    return webClientId ? SocialClass::CallStatic<std::string>("XqSocialGPGSGetServerAuthCode") : "";
}

bool SocialGpgs::HasPermission(GooglePermission permission) {
    // The permission crosses to Java as its number, so the values of the enum are part of the
    // agreement with the plug-in.
    return SocialClass::CallStatic<bool>("XqSocialGPGSHasPermission", {static_cast<int>(permission)});
}

void SocialGpgs::RequestPermission(GooglePermission permission, Callback callback) {
    SocialClass::CallStatic("XqSocialGPGSRequestPermission",
                            {static_cast<int>(permission), XqAndroidJavaCallback::ProxyCallback(callback)});
}

std::shared_ptr<IAchievement> SocialGpgs::CreateAchievement() {
    return std::make_shared<AchievementGpgs>(shared_from_this());
}

void SocialGpgs::ReportProgress(const std::string& achievementID, double progress, Callback callback) {
    // The comparison is exact, so 99.9 is refused too. The refusal is told before this method
    // returns, not later on the plug-in's thread.
    if (progress != 100) return callback(false);
    SocialClass::CallStatic("XqSocialGPGSUnlockAchievement",
                            {achievementID, XqAndroidJavaCallback::ProxyCallback(callback)});
}

// Serves both achievements and their descriptions: one request and one kind of object, handed out
// under whichever interface T names.
template <class T>
void SocialGpgs::LoadAchievementsAs(ListCallback<T> callback) {
    if (!callback) return;
    // Holding self keeps this object alive until the answer comes, even if everyone else has let
    // go of it.
    const auto onAnswer = [self = shared_from_this(), callback](const std::string& json) {
        const auto natives = ReadGpgsJson<std::vector<NativeAchievement>>(json);
        // An empty list is reported as nothing, just like an unreadable answer. LoadScores
        // differs: there an empty list arrives as an empty list.
        if (!natives || natives->empty()) return callback(std::nullopt);
        SocialList<T> achievements;
        for (const NativeAchievement& native : *natives)
            achievements.push_back(std::make_shared<AchievementGpgs>(native, self));
        callback(achievements);
    };
    SocialClass::CallStatic("XqSocialGPGSLoadAchievements", {XqAndroidJavaCallback::ProxyCallback(onAnswer)});
}

void SocialGpgs::LoadAchievements(ListCallback<IAchievement> callback) { LoadAchievementsAs<IAchievement>(callback); }

void SocialGpgs::LoadAchievementDescriptions(ListCallback<IAchievementDescription> callback) {
    LoadAchievementsAs<IAchievementDescription>(callback);
}

void SocialGpgs::ShowAchievementsUI() { SocialClass::CallStatic("XqSocialGPGSShowAchievementsUI"); }

std::shared_ptr<ILeaderboard> SocialGpgs::CreateLeaderboard() {
    return std::make_shared<LeaderboardGpgs>(shared_from_this(), configuration.leaderboardType,
                                             configuration.timeScope);
}

void SocialGpgs::ReportScore(int64_t score, const std::string& board, Callback callback) {
    SocialClass::CallStatic("XqSocialGPGSSubmitScore", {score, board, XqAndroidJavaCallback::ProxyCallback(callback)});
}

void SocialGpgs::LoadScores(const std::string& leaderboardID, ListCallback<IScore> callback) {
    // The configuration is read at the time of the call, so changing it later doesn't affect a
    // request already under way.
    LoadScores(leaderboardID, configuration.leaderboardType, configuration.timeScope, configuration.rowCount, callback);
}

void SocialGpgs::LoadScores(const std::string& leaderboardID, LeaderboardType leaderboardType, TimeScope timeScope,
                            int rowCount, ListCallback<IScore> callback) {
    if (!callback) return;
    // The board and the type are captured because the answer is read only after this call: the
    // type tells which form the JSON has, and each score is given its board's id.
    const auto onAnswer = [self = shared_from_this(), leaderboardID, leaderboardType,
                           callback](const std::string& json) {
        const auto natives = ReadNativeScores(json, leaderboardType);
        if (!natives) return callback(std::nullopt);
        SocialList<IScore> scores;
        for (const NativeScore& native : *natives)
            scores.push_back(std::make_shared<ScoreGpgs>(leaderboardID, native, self));
        callback(scores);
    };
    // The plug-in has its own enum for time spans, so the scope is translated by name and not by
    // number: Week becomes Weekly, and whatever is neither Today nor Week becomes AllTime.
    const LeaderboardTimeSpan span = timeScope == TimeScope::Today  ? LeaderboardTimeSpan::Daily
                                     : timeScope == TimeScope::Week ? LeaderboardTimeSpan::Weekly
                                                                    : LeaderboardTimeSpan::AllTime;
    SocialClass::CallStatic("XqSocialGPGSLoadScores",
                            {leaderboardID, static_cast<int>(leaderboardType), static_cast<int>(span), rowCount,
                             XqAndroidJavaCallback::ProxyCallback(onAnswer)});
}

void SocialGpgs::ShowLeaderboardUI() { SocialClass::CallStatic("XqSocialGPGSShowLeaderboardUI"); }

}  // namespace Tambrel
