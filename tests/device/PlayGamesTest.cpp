#include "OnDesktop.h"
#include "device/playgames/AchievementGpgs.h"
#include "device/playgames/GpgsDummies.h"
#include "device/playgames/GpgsManager.h"
#include "device/playgames/LeaderboardGpgs.h"
#include "engine/core/Log.h"
#include "engine/storage/Files.h"

using namespace Engine;
using namespace Tambrel;

namespace {

struct PlayGames : OnDesktop {
    // What a call that answers later tells its callback.
    std::optional<bool> AnswerOf(const std::function<void(SocialCallback)>& call) {
        std::optional<bool> answer;
        call([&](bool worked) { answer = worked; });
        Settle();
        return answer;
    }
    void SignIn() {
        ASSERT_EQ(AnswerOf([](SocialCallback callback) { GpgsManager::LocalUserGpgs().Authenticate(callback); }), true);
    }
    std::optional<bool> Report(double progress) {
        return AnswerOf(
            [=](SocialCallback callback) { GpgsManager::SocialGpgs().ReportProgress("sharp", progress, callback); });
    }
    ISavedGamesGpgs& OpenSavedGame() {
        GpgsManager::SavedGamesGpgs().Initialize();
        Settle();
        return GpgsManager::SavedGamesGpgs();
    }

    const LogCapture log;
};

}  // namespace

TEST_F(PlayGames, AchievementsAndScoresAreKeptForTheSignedInPlayer) {
    GpgsManager::SocialGpgs().Activate();
    EXPECT_EQ(Report(100), false);
    SignIn();
    const std::string player = GpgsManager::LocalUserGpgs().Id();
    EXPECT_EQ(Report(99.9), false);
    EXPECT_EQ(Report(100), true);
    for (const int64_t score : {7LL, 5'000'000'000LL, 9LL}) Social::Active()->ReportScore(score, "far", nullptr);

    Restart();
    ISocialGpgs& social = GpgsManager::SocialGpgs();
    std::optional<SocialList<IAchievement>> achievements;
    social.LoadAchievements([&](const auto& loaded) { achievements = loaded; });
    social.SetLeaderboardConfiguration({LeaderboardType::Top, TimeScope(7), 10});
    const std::shared_ptr<ILeaderboard> board = social.CreateLeaderboard();
    board->SetId("near");
    EXPECT_EQ(AnswerOf([&](SocialCallback callback) { board->LoadScores(callback); }), false);
    board->SetId("far");
    ASSERT_EQ(AnswerOf([&](SocialCallback callback) { board->LoadScores(callback); }), true);
    EXPECT_FALSE(board->Loading());
    EXPECT_EQ(board->LocalUserScore()->Value(), 5'000'000'000);
    EXPECT_EQ(board->LocalUserScore()->UserID(), player);
    ASSERT_EQ(achievements.value().size(), 1u);
    EXPECT_EQ(achievements->front()->Id(), "sharp");
    EXPECT_EQ(achievements->front()->PercentCompleted(), 100);
    EXPECT_TRUE(achievements->front()->Completed());
    const auto isOfToday = [](const DateTime& time) { return DateTime::UtcNow() - time < std::chrono::hours(1); };
    EXPECT_TRUE(isOfToday(achievements->front()->LastReportedDate()));

    ASSERT_EQ(board->Scores().size(), 1u);
    IScore& best = *board->Scores().front();
    EXPECT_TRUE(isOfToday(best.Date()));
    EXPECT_EQ(best.FormattedValue() + " " + std::to_string(best.Rank()) + " " + best.LeaderboardID(),
              "5000000000 1 far");
    best.SetLeaderboardID("near");
    best.SetValue(8);
    EXPECT_EQ(AnswerOf([&](SocialCallback callback) { best.ReportScore(callback); }), true);
    for (const TimeScope scope : {TimeScope::Today, TimeScope::Week, TimeScope::AllTime}) {
        board->SetId("near");
        board->SetTimeScope(scope);
        EXPECT_EQ(AnswerOf([&](SocialCallback callback) { social.LoadScores(*board, callback); }), true);
        EXPECT_FALSE(social.GetLoading(*board));
        EXPECT_EQ(board->LocalUserScore()->Value(), 8);
    }

    social.ShowLeaderboardUI();
    Settle();
    ASSERT_TRUE(Choices());
    EXPECT_EQ(Desktop::SystemDialog::Topmost()->Shown().message, "far: 5000000000\nnear: 8");
    social.SignOut();
    EXPECT_FALSE(GpgsManager::LocalUserGpgs().Authenticated());
}

TEST_F(PlayGames, ThePlayerMayGrantMoreAndSeeTheAchievements) {
    folder.Write("settings/XqGPGSSettings.yaml", "{isGpgsEnabled: true, webClientId: web}");
    Restart();
    EXPECT_TRUE(GpgsManager::IsGpgsAvailable());
    ISocialGpgs& social = GpgsManager::SocialGpgs();
    EXPECT_EQ(social.GetServerAuthCode(), "");
    SignIn();
    EXPECT_NE(social.GetServerAuthCode(), "");
    AnswerOf([&](SocialCallback callback) { social.RequestPermission(GooglePermission::DriveAppFolder, callback); });
    EXPECT_TRUE(social.HasPermission(GooglePermission::DriveAppFolder));

    const std::shared_ptr<IAchievement> sharp = social.CreateAchievement();
    sharp->SetId("sharp");
    sharp->SetPercentCompleted(100);
    EXPECT_EQ(AnswerOf([&](SocialCallback callback) { sharp->ReportProgress(callback); }), true);
    std::string described;
    social.LoadAchievementDescriptions([&](const auto& loaded) { described = loaded.value().front()->Id(); });
    social.ShowAchievementsUI();
    Settle();
    EXPECT_EQ(described, "sharp");
    EXPECT_TRUE(Choices());
}

TEST(PlayGamesElsewhere, EverythingFailsAtOnce) {
    int answers = 0;
    const auto refused = [&](bool worked) { answers += worked ? 100 : 1; };
    const auto refusedWithReason = [&](bool worked, const std::string&) { refused(worked); };
    const auto nothing = [&](const auto& list) { refused(list.has_value()); };
    LocalUserGpgsDummy user;
    user.Authenticate(SocialCallback(refused));
    user.Authenticate(Delegate<bool, const std::string&>(refusedWithReason));
    user.LoadFriends(refused);
    SocialGpgsDummy social;
    social.RequestPermission(GooglePermission::GamesLite, refused);
    social.Authenticate(user, SocialCallback(refused));
    social.Authenticate(user, Delegate<bool, const std::string&>(refusedWithReason));
    social.LoadFriends(user, refused);
    social.LoadUsers({}, nothing);
    social.ReportProgress("", 100, refused);
    social.LoadAchievements(nothing);
    social.LoadAchievementDescriptions(nothing);
    social.ReportScore(1, "", refused);
    social.LoadScores("", nothing);
    social.LoadScores("", LeaderboardType::Top, TimeScope::Today, 1, nothing);
    EXPECT_EQ(answers, 14);
    EXPECT_FALSE(user.Authenticated() || user.Underage() || user.IsFriend() || social.IsRequestedAuthCode());
    EXPECT_EQ(user.Id() + user.UserName() + social.GetServerAuthCode(), "");
    EXPECT_FALSE(social.LocalUser() || social.CreateAchievement() || social.CreateLeaderboard());

    SavedGamesGpgsDummy saved;
    saved.Initialize();
    saved.LoadGameProgress();
    EXPECT_FALSE(saved.IsAuthenticated() || saved.IsLoaded());
    saved.SetInt("level", 12, true);
    EXPECT_EQ(saved.GetInt("level", 7), 0);
    EXPECT_EQ(saved.GetString("level", "7"), "");
    EXPECT_FALSE(saved.HasKey("level"));
}

TEST_F(PlayGames, WhatItDoesNotOfferHereIsAnError) {
    ILocalUserGpgs& user = GpgsManager::LocalUserGpgs();
    EXPECT_THROW(user.Friends(), NotImplemented);
    EXPECT_THROW(user.LoadFriends(nullptr), NotImplemented);
    EXPECT_THROW(user.Authenticate(Delegate<bool, const std::string&>()), NotImplemented);
    const std::shared_ptr<ILeaderboard> board = GpgsManager::SocialGpgs().CreateLeaderboard();
    EXPECT_THROW(board->SetUserFilter({"pip"}), NotImplemented);
    EXPECT_THROW(board->SetRange({1, 10}), NotImplemented);
    EXPECT_THROW(board->SetUserScope(UserScope::FriendsOnly), NotImplemented);

    // Made by hand, without the platform.
    int refusals = 0;
    const auto refused = [&](bool worked) { refusals += !worked; };
    AchievementGpgs(NativeAchievement{}).ReportProgress(refused);
    ScoreGpgs("far", {}).ReportScore(refused);
    std::make_shared<LeaderboardGpgs>(nullptr)->LoadScores(refused);
    EXPECT_EQ(refusals, 3);
}

TEST_F(PlayGames, AnIncrementalAchievementCountsItsStepsButCannotReportThem) {
    AchievementGpgs steps(NativeAchievement{.name = "Marathon",
                                            .description = "Shoot a mile",
                                            .xpValue = 50,
                                            .state = AchievementState::Hidden,
                                            .type = AchievementType::Incremental,
                                            .currentSteps = 3,
                                            .totalSteps = 4});
    EXPECT_EQ(steps.Title() + ": " + steps.UnachievedDescription(), "Marathon: Shoot a mile");
    EXPECT_EQ(steps.Points(), 50);
    EXPECT_TRUE(steps.Hidden() && !steps.Completed());
    EXPECT_EQ(steps.PercentCompleted(), 75);
    EXPECT_THROW(steps.ReportProgress(nullptr), NotImplemented);
}

TEST_F(PlayGames, ASavedGameComesBackWithItsValuesConvertedAsAsked) {
    const DateTime day = *DateTime::Parse("2024-02-29T08:15:00Z");
    GpgsManager::SavedGamesGpgs().SetInt("early", 1, true);
    EXPECT_FALSE(log.Contains("Save GameProgress"));
    ISavedGamesGpgs& first = OpenSavedGame();
    first.SetFloat("share", 2.5f);
    first.SetDouble("far", 5e9);
    first.SetDateTime("day", day);
    first.SetString("name", "7", true);

    Restart();
    ISavedGamesGpgs& saved = OpenSavedGame();
    saved.LoadGameProgress();
    Settle();
    EXPECT_TRUE(saved.IsLoaded());
    EXPECT_EQ(saved.GetFloat("share"), 2.5f);
    EXPECT_EQ(saved.GetInt("share"), 2);
    EXPECT_EQ(saved.GetString("share"), "2.5");
    EXPECT_TRUE(saved.GetBool("early"));
    EXPECT_EQ(saved.GetDateTime("day"), day);
    EXPECT_EQ(saved.GetInt("name", -1), -1);
    EXPECT_EQ(saved.GetInt("missing", -1), -1);
    EXPECT_EQ(saved.GetDouble("far"), 5e9);
    for (const char* key : {"day", "far"}) EXPECT_THROW(saved.GetInt(key), InvalidCast) << key;

    saved.DeleteKey("share");
    EXPECT_TRUE(!saved.HasKey("share") && saved.HasKey("early"));
    saved.DeleteAll();
    EXPECT_FALSE(saved.HasKey("early"));
    saved.SetBool("late", true, true);
    saved.DeleteGameProgress();
    Settle();
    Restart();
    OpenSavedGame().LoadGameProgress();
    Settle();
    EXPECT_FALSE(GpgsManager::SavedGamesGpgs().HasKey("late"));
}

TEST_F(PlayGames, AFailedSaveLoadsAnewAndAFailedLoadKeepsTheProgress) {
    ISavedGamesGpgs& saved = OpenSavedGame();
    std::vector<std::string> heard;
    saved.OnProgressSaved.Add([&](bool worked) { heard.push_back(worked ? "saved" : "not saved"); });
    saved.OnProgressLoad.Add([&](bool worked) { heard.push_back(worked ? "loaded" : "not loaded"); });
    Files::Delete(folder / "play-games.json");
    folder.Write("play-games.json/in the way", "");
    saved.SetInt("level", 12, true);
    Settle();
    EXPECT_THAT(heard, testing::ElementsAre("not saved", "not loaded"));
    EXPECT_FALSE(saved.IsLoaded());
    EXPECT_EQ(saved.GetInt("level"), 12);
}
