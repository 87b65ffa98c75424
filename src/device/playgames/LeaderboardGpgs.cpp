/*
 * Loads the scores of a leaderboard and the local user's own score, and reports single scores.
 * Both loads go through Load, which sends the answer on to the step it was given. For a type other
 * than CurrentPlayer, scores that arrive start the second load, and the caller's callback waits
 * for its end.
 */
#include "device/playgames/LeaderboardGpgs.h"

#include "engine/core/Log.h"

using namespace Engine;

namespace Tambrel {

void ScoreGpgs::ReportScore(SocialCallback callback) {
    if (social) return social->ReportScore(native.score, leaderboardID, std::move(callback));
    Log::Error("Can't report score!!!");
    callback(false);
}

void LeaderboardGpgs::RefuseFilter() { throw NotImplemented("A leaderboard can't be narrowed to users or ranks."); }

void LeaderboardGpgs::LoadScores(SocialCallback callback) {
    Load(&LeaderboardGpgs::OnScores, std::move(callback), "Error: can't load scores!");
}

void LeaderboardGpgs::LoadLocalUserScore(SocialCallback callback) {
    Load(&LeaderboardGpgs::OnLocalUserScore, std::move(callback), "Error: can't load local user scores!");
}

SocialList<IScore> LeaderboardGpgs::Scores() const {
    const std::lock_guard lock(mutex);
    return scores;
}

std::shared_ptr<IScore> LeaderboardGpgs::LocalUserScore() const {
    const std::lock_guard lock(mutex);
    return localUserScore;
}

void LeaderboardGpgs::Load(Loaded onLoaded, SocialCallback callback, const char* errorWithoutPlatform) {
    if (!social) {
        Log::Error(errorWithoutPlatform);
        return callback(false);
    }
    loading = true;
    // The captured self keeps the leaderboard alive until the answer comes, even if the caller has
    // let it go.
    social->LoadScores(
        id, Tambrel::LeaderboardType::CurrentPlayer, timeScope, -1,
        [self = shared_from_this(), onLoaded, callback](const std::optional<SocialList<IScore>>& answer) {
            // A missing list is taken as an empty one, so both end as a failure.
            std::invoke(onLoaded, *self, answer.value_or(SocialList<IScore>()), callback);
        });
}

void LeaderboardGpgs::OnScores(const SocialList<IScore>& answer, const SocialCallback& callback) {
    if (!answer.empty()) {
        std::unique_lock lock(mutex);
        scores = answer;
        // Unlocked before going on, because the next load may answer within the call and lock this
        // mutex again, and a callback may ask for Scores.
        lock.unlock();
        // The second answer decides the result: when it is empty the callback gets false, although
        // Scores is already filled.
        if (type != Tambrel::LeaderboardType::CurrentPlayer) return LoadLocalUserScore(callback);
    }
    // Cleared before the callback, which can then start another load and see Loading as false
    // until it does.
    loading = false;
    callback(!answer.empty());
}

void LeaderboardGpgs::OnLocalUserScore(const SocialList<IScore>& answer, const SocialCallback& callback) {
    std::unique_lock lock(mutex);
    const bool isFound = !scores.empty() && !answer.empty();
    if (isFound) localUserScore = answer.front();
    lock.unlock();
    loading = false;
    callback(isFound);
}

}  // namespace Tambrel
