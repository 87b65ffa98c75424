/*
 * Gives native scores and leaderboards the game's interfaces, with the platform object doing the
 * loading and reporting. A leaderboard gets its id, type and time scope first, is then loaded, and
 * hands out copies of what has come so far. Results are guarded by a mutex and the loading flag is
 * atomic, while the set-up fields have no lock and have to rest during a load.
 */
#pragma once
#include "framework/contracts/PlayGames.h"

#include <mutex>

namespace Tambrel {

// Wraps one native score. The setters change only this object, and nothing goes to the platform
// until ReportScore is called.
class ScoreGpgs final : public IScoreGpgs {
public:
    // Without a platform it can't report.
    ScoreGpgs(std::string leaderboardID, NativeScore native, std::shared_ptr<ISocialGpgs> social = nullptr)
        : leaderboardID(std::move(leaderboardID)), native(std::move(native)), social(std::move(social)) {}

    std::string LeaderboardID() const override { return leaderboardID; }
    void SetLeaderboardID(std::string id) override { leaderboardID = std::move(id); }
    int64_t Value() const override { return native.score; }
    // Changes the number alone; FormattedValue and Rank still give what the record came with.
    void SetValue(int64_t value) override { native.score = value; }
    Engine::DateTime Date() const override { return native.Date(); }
    std::string FormattedValue() const override { return native.displayScore; }
    std::string UserID() const override { return native.playerId; }
    int64_t Rank() const override { return native.rank; }

    void ReportScore(Engine::SocialCallback callback) override;

private:
    std::string leaderboardID;
    NativeScore native;
    std::shared_ptr<ISocialGpgs> social;
};

// Held by a std::shared_ptr, and not changed while it is loading. Choosing users and ranks is not implemented.
class LeaderboardGpgs final : public ILeaderboardGpgs, public std::enable_shared_from_this<LeaderboardGpgs> {
public:
    // The id isn't among the arguments, so SetId has to be called before a load, which passes the
    // id on.
    explicit LeaderboardGpgs(std::shared_ptr<ISocialGpgs> social,
                             Tambrel::LeaderboardType type = Tambrel::LeaderboardType::CurrentPlayer,
                             Engine::TimeScope timeScope = Engine::TimeScope::AllTime)
        : social(std::move(social)), type(type), timeScope(timeScope) {}

    std::string Id() const override { return id; }
    void SetId(std::string newId) override { id = std::move(newId); }
    std::string Title() const override { return "Default"; }
    int MaxRange() const override { return 25; }
    Tambrel::LeaderboardType LeaderboardType() const override { return type; }
    void SetLeaderboardType(Tambrel::LeaderboardType newType) override { type = newType; }
    Engine::TimeScope TimeScope() const override { return timeScope; }
    void SetTimeScope(Engine::TimeScope scope) override { timeScope = scope; }

    // Needs no return, as RefuseFilter is marked noreturn and throws. The getters throw like the
    // setters, so code that reads all properties of a leaderboard has to leave these out.
    Engine::UserScope UserScope() const override { RefuseFilter(); }
    void SetUserScope(Engine::UserScope) override { RefuseFilter(); }
    Engine::RankRange Range() const override { RefuseFilter(); }
    void SetRange(Engine::RankRange) override { RefuseFilter(); }
    void SetUserFilter(const std::vector<std::string>&) override { RefuseFilter(); }

    // The callback gets true when at least one score came and, for a type other than
    // CurrentPlayer, the local user's score was found as well.
    void LoadScores(Engine::SocialCallback callback) override;
    void LoadLocalUserScore(Engine::SocialCallback callback) override;  // succeeds only once there are scores
    bool Loading() const override { return loading; }
    // A copy made under the lock, so the caller can walk through it while another answer replaces
    // the list.
    Engine::SocialList<Engine::IScore> Scores() const override;
    std::shared_ptr<Engine::IScore> LocalUserScore() const override;

private:
    using Loaded = void (LeaderboardGpgs::*)(const Engine::SocialList<Engine::IScore>&, const Engine::SocialCallback&);

    [[noreturn]] static void RefuseFilter();
    // The common part of both loads: onLoaded is the step that takes the answer, and
    // errorWithoutPlatform is logged when there is no platform object.
    void Load(Loaded onLoaded, Engine::SocialCallback callback, const char* errorWithoutPlatform);
    void OnScores(const Engine::SocialList<Engine::IScore>& answer, const Engine::SocialCallback& callback);
    void OnLocalUserScore(const Engine::SocialList<Engine::IScore>& answer, const Engine::SocialCallback& callback);

    std::shared_ptr<ISocialGpgs> social;
    std::string id;
    Tambrel::LeaderboardType type;
    Engine::TimeScope timeScope;
    // Set by the thread that starts a load, cleared by the one that brings the answer, and read
    // without the mutex.
    std::atomic<bool> loading = false;

    mutable std::mutex mutex;  // of the answers, which come on the plug-in's thread
    Engine::SocialList<Engine::IScore> scores;
    // Null until a score is found. A later load that finds none leaves the earlier score here.
    std::shared_ptr<Engine::IScore> localUserScore;
};

}  // namespace Tambrel
