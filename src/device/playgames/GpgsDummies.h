/*
 * Implements the three Play Games interfaces with objects that hold no state. Questions are
 * answered with false, zero, null or something empty, and orders are ignored. Methods that take a
 * callback call it before they return, so code that waits for an answer still goes on.
 */
#pragma once
#include "framework/contracts/PlayGames.h"

namespace Tambrel {

// Play Games in a build for another store: nobody is signed in, everything fails at once, and nothing is kept.

class LocalUserGpgsDummy final : public ILocalUserGpgs {
public:
    std::string UserName() const override { return {}; }
    std::string Id() const override { return {}; }
    bool IsFriend() const override { return false; }
    Engine::UserState State() const override { return Engine::UserState::Offline; }
    std::shared_ptr<Engine::Picture> Image() const override { return nullptr; }

    bool Authenticated() const override { return false; }
    bool Underage() const override { return false; }
    // The callback runs inside this call. A caller mustn't hold a lock that its callback takes as
    // well, nor expect the lines after the call to run first.
    void Authenticate(Engine::SocialCallback callback) override { callback(false); }
    // Answers with a failure, where LocalUserGpgs throws NotImplemented for the same overload.
    void Authenticate(Engine::Delegate<bool, const std::string&> callback) override { callback(false, ""); }
    // An empty list, while LocalUserGpgs throws here. Code tried only with this class may still
    // fail in a Google Play build.
    Engine::SocialList<Engine::IUserProfile> Friends() const override { return {}; }
    void LoadFriends(Engine::SocialCallback callback) override { callback(false); }
};

class SocialGpgsDummy final : public ISocialGpgs {
public:
    using Callback = Engine::SocialCallback;
    template <class T>
    using ListCallback = Engine::SocialListCallback<T>;

    bool IsRequestedAuthCode() const override { return false; }
    Tambrel::LeaderboardConfiguration LeaderboardConfiguration() const override { return {}; }
    void SetLeaderboardConfiguration(Tambrel::LeaderboardConfiguration) override {}
    void Activate() override {}
    void SignOut() override {}
    std::string GetServerAuthCode() override { return {}; }
    bool HasPermission(GooglePermission) override { return false; }
    // Refused at once, in line with HasPermission, so a caller that asks after a failed check gets
    // its answer without any dialog.
    void RequestPermission(GooglePermission, Callback callback) override { callback(false); }

    // Null, although GpgsManager makes a LocalUserGpgsDummy next to this object. Callers that get
    // the user from here have to check it; GpgsManager::LocalUserGpgs gives a real object in
    // either build.
    std::shared_ptr<Engine::ILocalUser> LocalUser() const override { return nullptr; }
    // The user that is passed in stays untouched, so its own Authenticated decides what it says
    // afterwards.
    void Authenticate(Engine::ILocalUser&, Callback callback) override { callback(false); }
    void Authenticate(Engine::ILocalUser&, Engine::Delegate<bool, const std::string&> callback) override {
        callback(false, "");
    }
    void LoadFriends(Engine::ILocalUser&, Callback callback) override { callback(false); }
    void LoadUsers(const std::vector<std::string>&, ListCallback<Engine::IUserProfile> callback) override {
        callback({});
    }

    // Null rather than an achievement that can't report, so the result has to be checked before
    // use. CreateLeaderboard does the same.
    std::shared_ptr<Engine::IAchievement> CreateAchievement() override { return nullptr; }
    void ReportProgress(const std::string&, double, Callback callback) override { callback(false); }
    void LoadAchievements(ListCallback<Engine::IAchievement> callback) override { callback({}); }
    void LoadAchievementDescriptions(ListCallback<Engine::IAchievementDescription> callback) override { callback({}); }
    void ShowAchievementsUI() override {}

    std::shared_ptr<Engine::ILeaderboard> CreateLeaderboard() override { return nullptr; }
    void ReportScore(int64_t, const std::string&, Callback callback) override { callback(false); }
    void LoadScores(const std::string&, ListCallback<Engine::IScore> callback) override { callback({}); }
    // A LeaderboardGpgs that is given this object takes the answer as an empty list, clears its
    // loading flag and passes false to its caller, all within the one call.
    void LoadScores(const std::string&, LeaderboardType, Engine::TimeScope, int,
                    ListCallback<Engine::IScore> callback) override {
        callback({});
    }
    // The leaderboard isn't changed: scores it already holds stay, and only the callback tells of
    // the failure.
    void LoadScores(Engine::ILeaderboard&, Callback callback) override { callback(false); }
    bool GetLoading(const Engine::ILeaderboard&) const override { return false; }
    void ShowLeaderboardUI() override {}
};

// Saved games that accept every call and keep nothing, so callers need no check for the store
// before they read or write.
class SavedGamesGpgsDummy final : public ISavedGamesGpgs {
public:
    bool IsAuthenticated() const override { return false; }
    // Stays false after Initialize and LoadGameProgress too, so a loop that waits for it to turn
    // true would never end in such a build.
    bool IsLoaded() const override { return false; }
    void Initialize() override {}

    // The setters drop the value: a read right after a write doesn't give it back, and HasKey
    // stays false for that key.
    void SetBool(const std::string&, bool, bool) override {}
    void SetFloat(const std::string&, float, bool) override {}
    void SetDouble(const std::string&, double, bool) override {}
    void SetInt(const std::string&, int, bool) override {}
    void SetDateTime(const std::string&, Engine::DateTime, bool) override {}
    void SetString(const std::string&, const std::string&, bool) override {}

    // The getters look at neither argument, so GetInt with 5 as its second one gives 0.
    bool GetBool(const std::string&, bool) const override { return false; }
    float GetFloat(const std::string&, float) const override { return 0; }
    double GetDouble(const std::string&, double) const override { return 0; }
    int GetInt(const std::string&, int) const override { return 0; }
    Engine::DateTime GetDateTime(const std::string&, Engine::DateTime) const override { return {}; }
    std::string GetString(const std::string&, const std::string&) const override { return {}; }

    bool HasKey(const std::string&) const override { return false; }
    void DeleteKey(const std::string&) override {}
    void DeleteAll() override {}
    void Save() override {}
    void LoadGameProgress() override {}
    void DeleteGameProgress() override {}
};

}  // namespace Tambrel
