#include "analytics/events/CommonEvents.h"

#include "TestFolder.h"
#include "analytics/AnalyticsRun.h"
#include "analytics/events/CommonGameAnalyticsTracker.h"
#include "device/activity/XqApplicationStateRegister.h"

using namespace Analytics;
using namespace Engine;
using namespace Tambrel;
using namespace std::chrono_literals;
using testing::ElementsAre;

TEST(CommonEvents, CountersReportOnlyTheirMilestones) {
    AnalyticsRun run;
    run.Start();
    for (int i = 0; i < 9; ++i) CommonEvents::SendAdShowOptimizationEvent(AdModule::Interstitial);
    CommonEvents::SendAdShowOptimizationEvent(AdModule::Banner);
    CommonEvents::SendAdShowOptimizationEvent(AdModule::RewardedVideo);
    EXPECT_THAT(JournalEvents("interstitials_shown", {"count"}),
                ElementsAre("interstitials_shown 1", "interstitials_shown 5"));
    EXPECT_THAT(JournalEvents("rewarded", {"count"}), ElementsAre("rewarded_shown 1"));
    EXPECT_EQ(JournalEvents("interstitials_and", {"count"}).back(), "interstitials_and_rewarded_shown 10");

    for (const int level : {2, 3, 20, 21, 25, 30, 200, 210}) CommonEvents::SendMatchesCount(level);
    EXPECT_THAT(JournalEvents("matches", {"count"}),
                ElementsAre("matches_count 3", "matches_count 20", "matches_count 30", "matches_count 200"));

    for (const int amount : {600, 600, 100, 2500}) CommonEvents::SendEarnedSoftCurrency(amount);
    CommonEvents::SendSpentSoftCurrency(999);
    EXPECT_THAT(JournalEvents("earned", {"amount"}),
                ElementsAre("earned_soft_currency 1000", "earned_soft_currency 3000"));
    EXPECT_THAT(JournalEvents("spent"), ElementsAre());
}

TEST(CommonEvents, PartsOfLevelsAndUnlocksHaveTheirOwn) {
    AnalyticsRun run;
    run.Start();
    CommonEvents::SendSubLevelStart(3, 2);
    CommonEvents::SendSubLevelFinish(3, 2, 40, LevelResult::Skip, "beach");
    for (int i = 0; i < 2; ++i) CommonEvents::SendSkinUnlocking();
    CommonEvents::SendMiniGameUnlock();
    EXPECT_THAT(JournalEvents("sublevel", {"level_number", "sublevel_number", "time", "status", "level_id"}),
                ElementsAre("sublevel_start 3 2", "sublevel_finish 3 2 40 Skip beach"));
    EXPECT_THAT(JournalEvents("skins", {"count"}), ElementsAre("skins_unlocked 1", "skins_unlocked 2"));
    EXPECT_THAT(JournalEvents("mini", {"count"}), ElementsAre("mini_games_unlocked 1"));
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wdeprecated-declarations"  // as long as it is there, it works
    CommonEvents::SendUnlockContent(4, UnlockType::Ads, "cannon", "Gold");
#pragma GCC diagnostic pop
    EXPECT_THAT(JournalEvents("unlock", {"level_number", "unlock_type", "category", "name"}),
                ElementsAre("unlock_content 4 Ads cannon Gold"));
}

TEST(CommonEvents, AnImpressionIsAConversionWhenItsRevenueIsBelievable) {
    AnalyticsRun run;
    run.Start();
    CommonEvents::SendImpressionData("max", R"({"network_name": "net", "ad_format": "REWARDED", "revenue": "0.5",
                                                "network_placement": null})",
                                     "u", 0.5f);
    CommonEvents::SendImpressionData("max", "rubbish", "u", 1);
    CommonEvents::SendImpressionData("max", "{}", "u", 1.5f);
    CommonEvents::SendImpressionData("max", "{}", "u", -0.1f);
    EXPECT_EQ(JournalEvents("af_max_ilrd_revenue").size(), 4u);
    EXPECT_THAT(JournalEvents("ad_impression", {"ad_source", "placement", "network_placement", "value"}),
                ElementsAre("ad_impression net null null 0.5", "ad_impression    1.0"));

    const std::vector<Json> tracked = JournalLines("attribution");
    const Json& revenue = tracked.at(tracked.size() - 2);
    EXPECT_EQ(revenue["amount"], 0.5);
    EXPECT_EQ(revenue["network"], "net");
    EXPECT_EQ(revenue["parameters"]["ad_format"], "REWARDED");
}

TEST(CommonEvents, ALevelTakesFurtherParametersButNoneTwice) {
    AnalyticsRun run;
    run.Start();
    CommonEvents::SendLevelStart(3, "", {{"toy", "anvil"}});
    EXPECT_THROW(CommonEvents::SendLevelStart(4, "id", {{"level_id", "other"}}), ArgumentError);
    EXPECT_THAT(JournalEvents("level", {"level_number", "level_id", "toy"}), ElementsAre("level_start 3 anvil"));
}

TEST(GameTracker, RetentionGoesByTheCalendar) {
    using Tracker = CommonGameAnalyticsTracker;
    AnalyticsRun run;
    const DateTime midnight(2024y / 1 / 10, {}, DateTime::Kind::Local);
    EXPECT_EQ(Tracker::CurrentRetentionDay(midnight), -1);
    Tracker::SetFirstLaunchDate(midnight + 23h);
    const std::pair<TimeSpan, int> starts[] = {{25h, -1},    {27h + 30min, 1}, {48h, 2},  {4 * 24h, -1},
                                               {5 * 24h, 5}, {8 * 24h, -1},    {-24h, -1}};
    for (const auto& [passed, day] : starts) EXPECT_EQ(Tracker::CurrentRetentionDay(midnight + passed), day);

    Tracker::SetFirstLaunchDate(DateTime::Now() - 48h);
    run.Start();
    Tracker::TrySendRetentionEvent();
    EXPECT_EQ(JournalEvents("retention").size(), 1u);
}

TEST(GameTracker, SessionsEndInTheBackgroundAndPlaytimeAddsUpOverRuns) {
    const TestFolder folder;
    {
        AnalyticsRun run(folder);
        run.Start();
        EXPECT_NE(CommonGameAnalyticsTracker::FirstLaunchDate(), DateTime());
        const auto& enteredBackground = XqApplicationStateRegister::OnApplicationEnteredBackground();
        for (const float seconds : {200.0f, 45.5f}) {
            run.runtime.StepFor(seconds, 0.5f);
            enteredBackground.Raise(true);
            enteredBackground.Raise(false);
        }
        EXPECT_THAT(JournalEvents("", {"time"}), ElementsAre("session_start", "session_finish 200", "session_start",
                                                             "session_finish 45", "session_start"));
    }
    AnalyticsRun run(folder);
    run.Start();
    run.runtime.StepFor(61, 0.5f);
    EXPECT_THAT(JournalEvents("playtime", {"count"}), ElementsAre("playtime 5"));
    EXPECT_THAT(JournalEvents("session_finish", {"time"}),
                ElementsAre("session_finish 200", "session_finish 45", "session_finish 0"))
        << "quitting ends one too";
}
