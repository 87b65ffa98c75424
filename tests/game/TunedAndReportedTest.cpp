/*
 * Starts the game and checks what its A/B test values do to it, what it reports about levels, and
 * that the values agree with their documentation. The manifest comes from a test server in one
 * test and is filled in directly in another. The reports are read back from the analytics journal
 * after the game's events have been raised by hand. The last two tests go through the fields of
 * each registered data class, so a new field is covered without a change here.
 */
#include "AnalyticsJournals.h"
#include "TestServer.h"
#include "ads/crosspromo/CrossPromoAbTestData.h"
#include "analytics/abtests/AbTestManifest.h"
#include "analytics/abtests/AbTestServiceSettings.h"
#include "app/App.h"
#include "device/ServerSettings.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/json/ValueWriter.h"
#include "framework/services/Services.h"
#include "game/StartedGame.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <gmock/gmock.h>

#include <fstream>

using namespace Engine;
using namespace Tambrel;

TEST(TunedGame, PlaysWithTheManifestButNotWithValuesThatWouldStopIt) {
    TestServer server;
    // The config is the base and the group "wild", which takes in all players, is laid over it.
    // Most of the group's values are out of range or malformed, and each of those must leave the
    // value below it in force.
    server.Answer("/android/tambrel.json", 200, R"({
        "config": {"Data": {"levels": "d1,a2", "levelRewardTickets": 90, "controlMode": "VisibleStick",
            "rouletteTicketRewards": [5, 5]}},
        "ab_test": {"percent": 100, "data": {"wild": {"distributionPercent": 100,
            "rewardTicketsRewardSetting": {"RewardValue": 1e30}, "singleChestSettings": {"RewardedMain": [17]},
            "rewardTicketsBonusRewardSetting": {"RewardValue": 3},
            "levels": "a1,,", "levelRewardTickets": -3, "controlMode": 17, "cannonAngleArrowSpeedMultiplier": 0,
            "autoRotateSpeedDegreesPerSecond": 0, "keyTargetIndex": 2,
            "rouletteTicketRewards": [1, 2, 3, 4, 5, 6, 7, 2000000000], "rouletteRefreshSeconds": 0,
            "controlSensitivityMultiplier": 0.75, "cannonShotSpeedMultiplier": 0.1}}}})");
    App app;
    LogCapture log;
    // Has to be set before the game starts, since the manifest is fetched on the way.
    ServerSettings::Instance().abTestEndpoint = server.Address();
    StartTheGame(app);

    // Starts from the defaults and names only what may differ. The levels, the reward and the
    // control mode are the config's, because the group's "a1,,", -3 and 17 are refused;
    // keyTargetIndex comes from the group.
    AbTestData expected;
    expected.levels = "d1,a2";
    expected.levelRewardTickets = 90;
    expected.controlMode = ControlMode::VisibleStick;
    expected.keyTargetIndex = 2;
    EXPECT_EQ(ToJsonText(AbTestServiceExtension::GetAbTestData(*Services::AbTestService())), ToJsonText(expected));
    EXPECT_EQ(ServicesHub::Instance().LevelService().GetLevelInfo().LevelType, LevelType::Minigun);
    IAdvertisingManager& ads = *Services::AdvertisingManager();
    // Settings are judged one by one: a reward of 1e30 is refused and 75 stands, while the bonus
    // reward of 3 is taken.
    EXPECT_EQ(ads.GetPlacementSettings("result_tickets").reward, 75);
    EXPECT_EQ(ads.GetPlacementSettings("single_chest").showAdsState, RewardedVideoShowingAdsState::FreeReward);
    EXPECT_EQ(ads.GetPlacementSettings("result_tickets_bonus").reward, 3);
    EXPECT_EQ(log.Count(LogLevel::Error), 0) << log.Text();
}

TEST(LevelReports, ABossWithAnExtraTryIsOneLevel) {
    App app;
    AbTestData::Instance().levels = "c1,a1";
    StartTheGame(app);
    // Raises the event alone, so the reports can be tested without the game really changing its
    // state.
    const auto announce = [](GameStateType state) {
        GameManager::OnGameStateWillChange().Raise(*GameManager::Instance(), state);
    };
    ServicesHub& hub = ServicesHub::Instance();
    BossEvents& boss = hub.GameEventService().BossEvents;

    app.StepFor(2.2f, 0.1f);
    // The approved extra try leads to Grinding a second time within the same level, which must not
    // report another start.
    boss.ExtraTryResponse.Raise({RewardedVideoShowingAdsState::FreeReward, BossExtraTryStatus::Approved, ""});
    announce(GameStateType::Grinding);
    app.StepFor(1, 0.1f);
    boss.LevelLost.Raise();
    announce(GameStateType::Result);
    for (int level = 2; level <= 4; level += 2) {
        // The level number is set before Grinding is announced because the report of the start
        // carries it.
        hub.PrefsService().SetInt(PrefsKeys::CurrentLevel, level);
        announce(GameStateType::Grinding);
        announce(GameStateType::Result);
    }

    // The boss level lasted 2.2 seconds before the extra try and 1 after it, reported as 3 whole
    // seconds. No time passes in the others.
    EXPECT_THAT(JournalEvents("level", {"level_number", "status", "time"}),
                testing::ElementsAre("level_start 1", "level_finish 1 Fail 3", "level_start 2",
                                     "level_finish 2 Complete 0", "level_start 4", "level_finish 4 Complete 0"));
    // Counts matches and not levels: level 3 is skipped, so the third match is the one of level 4.
    // The second match has no event of its own.
    EXPECT_THAT(JournalEvents("matchcount"), testing::ElementsAre("matchcount1", "matchcount3"));
}

// Every number one higher, and every switch turned.
static Json Changed(Json values) {
    if (values.is_structured()) {
        for (Json& value : values) value = Changed(value);
    } else if (values.is_boolean()) {
        values = !values.get<bool>();
    } else if (values.is_number()) {
        // The sum is a double even for a whole number, so the comparison in the test relies on 91
        // and 91.0 being equal as JSON. Strings pass through unchanged.
        values = values.get<double>() + 1;
    }
    return values;
}

TEST(TunedGame, TakesEachOfItsValuesFromAManifest) {
    App app;
    Scene::Load("Scenes/Start");
    LogCapture log;
    for (const auto& [type, data] : *Services::GetService<Analytics::IAbTestServiceSettings>()->TestsData()) {
        // The cast to void gives the address of the whole object, whatever base class the pointer
        // has, and that is what the fields of its actual type are read from.
        const auto valuesNow = [&] { return WriteFields(*type, dynamic_cast<void*>(data.get())); };
        Analytics::AbTestManifest manifest;
        // Both sets are computed before the loop begins. The first gives the object its own values
        // back, and the second must change each number and switch.
        for (const Json& values : {valuesNow(), Changed(valuesNow())}) {
            manifest.RemoteConfigData = values;
            manifest.PopulateTestsData({{type, data}});
            EXPECT_EQ(valuesNow(), values);
        }
    }
    EXPECT_EQ(log.Text(), "");
}

// The look of the maker's other games' ads has no place in that table.
TEST(TunedGame, EveryValueIsInTheTableForMakersAndNoOther) {
    App app;
    Scene::Load("Scenes/Start");
    std::set<std::string> values, described;
    for (const auto& [type, data] : *Services::GetService<Analytics::IAbTestServiceSettings>()->TestsData()) {
        if (type == &ClassOf<CrossPromo::CrossPromoAbTestData>()) continue;
        for (const Field& field : type->Fields()) values.insert(field.name);
    }

    // The path is relative to the working directory. If the file can't be opened, each value is
    // reported as missing.
    std::ifstream table("docs/ab-tests.md");
    for (std::string line; std::getline(table, line);) {
        if (!line.starts_with("| `")) continue;
        // The text before the first bar is part 0, so the first cell is part 1. Splitting that at
        // the backquotes puts the names at the odd places: in " `a`, `b` " they are parts 1 and 3.
        const std::vector<std::string> quoted = Split(Split(line, '|').at(1), '`');
        for (size_t i = 1; i < quoted.size(); i += 2) described.insert(quoted[i]);
    }
    for (const std::string& value : values) EXPECT_TRUE(described.contains(value)) << value << " is missing";
    for (const std::string& name : described) EXPECT_TRUE(values.contains(name)) << "there is no " << name;
}
