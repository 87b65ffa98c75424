/*
 * Offers sign-in data, permissions, achievements and leaderboards behind one object that sends its
 * requests to a static plug-in. Its own state is small: the local user, an optional client id
 * fixed at construction, and a leaderboard configuration that supplies defaults. Results come
 * through callbacks, where a list that couldn't be had arrives as nothing. Activate makes the
 * object the active social platform and initializes the plug-in, so it belongs before the other
 * requests.
 */
#pragma once
#include "framework/contracts/PlayGames.h"

namespace Tambrel {

// Play Games through its plug-in, on whose thread all answers come. Held by a std::shared_ptr.
class SocialGpgs final : public ISocialGpgs, public std::enable_shared_from_this<SocialGpgs> {
public:
    using Callback = Engine::SocialCallback;
    template <class T>
    using ListCallback = Engine::SocialListCallback<T>;

    class XqSocialGPGS {};  // names the plug-in

    // The settings may be null. They are read only during construction, so they needn't outlive
    // it.
    SocialGpgs(std::shared_ptr<ILocalUserGpgs> localUser, const IGpgsSettings* settings);

    bool IsRequestedAuthCode() const override { return webClientId.has_value(); }
    Tambrel::LeaderboardConfiguration LeaderboardConfiguration() const override { return configuration; }
    void SetLeaderboardConfiguration(Tambrel::LeaderboardConfiguration given) override { configuration = given; }

    void Activate() override;
    void SignOut() override;
    std::string GetServerAuthCode() override;
    bool HasPermission(GooglePermission permission) override;
    void RequestPermission(GooglePermission permission, Callback callback) override;

    std::shared_ptr<Engine::ILocalUser> LocalUser() const override { return localUser; }
    // These four never call back: the local user signs in by itself, and there are no others.
    void Authenticate(Engine::ILocalUser&, Callback) override {}
    void Authenticate(Engine::ILocalUser&, Engine::Delegate<bool, const std::string&>) override {}
    void LoadFriends(Engine::ILocalUser&, Callback) override {}
    void LoadUsers(const std::vector<std::string>&, ListCallback<Engine::IUserProfile>) override {}

    std::shared_ptr<Engine::IAchievement> CreateAchievement() override;
    // Only 100 is sent; anything else fails at once.
    void ReportProgress(const std::string& achievementID, double progress, Callback callback) override;
    void LoadAchievements(ListCallback<Engine::IAchievement> callback) override;
    // Sends the same request as LoadAchievements; only the interface of the results differs.
    void LoadAchievementDescriptions(ListCallback<Engine::IAchievementDescription> callback) override;
    void ShowAchievementsUI() override;

    std::shared_ptr<Engine::ILeaderboard> CreateLeaderboard() override;
    void ReportScore(int64_t score, const std::string& board, Callback callback) override;
    // Takes type, time scope and row count from the configuration.
    void LoadScores(const std::string& leaderboardID, ListCallback<Engine::IScore> callback) override;
    void LoadScores(const std::string& leaderboardID, LeaderboardType leaderboardType, Engine::TimeScope timeScope,
                    int rowCount, ListCallback<Engine::IScore> callback) override;
    // The board loads by its own means, so the configuration isn't consulted here.
    void LoadScores(Engine::ILeaderboard& board, Callback callback) override { board.LoadScores(std::move(callback)); }
    bool GetLoading(const Engine::ILeaderboard& board) const override { return board.Loading(); }
    void ShowLeaderboardUI() override;

private:
    // Defined in the .cpp file, so it can only be instantiated there.
    template <class T>
    void LoadAchievementsAs(ListCallback<T> callback);

    std::shared_ptr<ILocalUserGpgs> localUser;
    // Has no value when the settings are missing or their id is empty, so it never holds an empty
    // text.
    std::optional<std::string> webClientId;
    // Gives defaults to new leaderboards and to the LoadScores that takes only an id.
    Tambrel::LeaderboardConfiguration configuration;
};

}  // namespace Tambrel
