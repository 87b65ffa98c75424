#include "TestFolder.h"
#include "engine/core/Log.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"
#include "kit/rateus/RateUsSettings.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/flow/FlowSequencer.h"
#include "robot/Robot.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

// The kit's ready-made flow in its sample game, with the real services and schedules.
struct KitSampleGame : testing::Test {
    bool Start(const std::string& script) {
        robot.reset();
        robot.emplace(RobotOptions{.pictures = pictures, .width = 540, .height = 960, .save = save});
        return robot->Play(ReadRobotScript("scene Scenes/Kit\n" + script));
    }

    // The states between a result and the menu, as the transitions choose them.
    static std::string StatesAfterAResult() {
        std::string aliases;
        const Kit::ISequencerState* state = Kit::FlowSequencer::Instance().GetState(Kit::State::Win);
        for (int steps = 0; steps < 20; ++steps) {
            const Kit::TransitionList& ways = *state->Transitions();
            const auto open = std::ranges::find_if(ways, &Kit::ISequencerTransition::CheckPredicates);
            if (open == ways.end()) break;
            state = (*open)->To();
            if (state->StateAlias() == Kit::State::Main) return aliases;
            aliases += (aliases.empty() ? "" : " ") + state->StateAlias();
        }
        return aliases + ", and never the menu";
    }

    TestFolder save, pictures;
    std::optional<Robot> robot;
};

TEST_F(KitSampleGame, TheFirstRunBeginsWithPlayAndTheSecondWithTheMenuToWhichItsButtonsLeadBack) {
    const int errorsBefore = Log::ErrorCount();
    EXPECT_TRUE(Start("state gameplay\nclick Win\nstate win"));
    EXPECT_TRUE(
        Start("state main\nclick Settings\nstate settings\nclick Close\nstate main\n"
              "click Roulette\nstate roulette\nclick Close\nstate main"));
    EXPECT_EQ(Services::StatisticsManager()->CurrentLevelNumber(), 2);
    EXPECT_EQ(Log::ErrorCount(), errorsBefore);
}

TEST_F(KitSampleGame, LevelKeysAndRatingDecideWhatFollowsAResult) {
    struct Case {
        int level, keys;
        bool wasAskedToRate;
        const char* states;
    };
    const Case cases[] = {
        {2, 0, false, "rate_us builder_unlock single_chest roulette"},
        {2, 2, true, "builder_unlock single_chest roulette"},
        {3, 3, true, "builder_unlock nine_chest powermeter roulette"},
        {6, 0, true, "builder_unlock roulette item_store"},  // the single chest has no offer here
        {7, 0, true, "builder_unlock single_chest powermeter roulette"},
    };
    ASSERT_TRUE(Start("state gameplay"));
    for (const Case& c : cases) {
        Services::StatisticsManager()->SetCurrentLevelNumber(c.level);
        Services::StatisticsManager()->SetCurrentKeysCount(c.keys);
        Kit::RateUsSettings::Instance().SetWasGameRateShown(c.wasAskedToRate);
        EXPECT_EQ(StatesAfterAResult(), c.states) << "level " << c.level;
    }
}

}  // namespace
