#include "ads/AdsRewardedVideoPlacementsController.h"
#include "ads/placements/AdPlacementBuilder.h"

#include <gtest/gtest.h>

using namespace Ads;

TEST(Placements, AskTheirRulesByPriorityAndThenBothCheckers) {
    std::string asked;
    bool isOpen = true;
    const auto note = [&](const char* name, const bool& answer) {
        return [&asked, name, &answer](Text) {
            asked += name;
            return answer;
        };
    };
    const bool yes = true, no = false;
    AdAvailabilityParametersLib rules;
    rules.Add(
        {{AdModule::Banner, "late", note("late ", yes), 5}, {AdModule::Banner, "early", note("early ", isOpen), -5}});
    AdPlacementsController placements;
    const AdPlacementBuilder builder(rules, placements);
    placements.AddPlacement(
        builder.CreatePlacementSpec({AdModule::Banner, "Default", "", {"early"}, note("parent", yes)}));
    placements.AddPlacement(
        builder.CreatePlacementSpec({AdModule::Banner, "Shop", "Default", {"late"}, note("own ", no)}));

    EXPECT_FALSE(placements.IsAdModuleByPlacementAvailable(AdModule::Banner, "Shop"));
    EXPECT_EQ(std::exchange(asked, {}), "early late own parent");
    EXPECT_TRUE(placements.IsAdModuleByPlacementConfigAvailable(AdModule::Banner, "Shop"));

    // A stranger becomes what the default is at that moment.
    EXPECT_FALSE(placements.IsAdModuleByPlacementConfigAvailable(AdModule::Banner, "Stranger"));
    EXPECT_TRUE(placements.IsAdModuleByPlacementAvailable(AdModule::Banner, "Stranger"));
    placements.AddPlacement({AdModule::Banner, "Default", {}});
    isOpen = false;
    asked.clear();
    EXPECT_FALSE(placements.IsAdModuleByPlacementAvailable(AdModule::Banner, "Stranger"));
    EXPECT_EQ(asked, "early ");

    EXPECT_THROW(builder.CreatePlacementSpec({AdModule::Banner, "A", "", {"unknown"}}), Engine::KeyMissing);
    EXPECT_THROW(builder.CreatePlacementSpec({AdModule::Interstitial, "A", "Default"}), Engine::ArgumentError);
}

TEST(RewardSchedules, RunThroughTheMainListOnceAndThenLoop) {
    const auto schedule = std::make_shared<Tambrel::AbTestRvSettings>();
    const AdsRewardedVideoPlacementsController offers({{"chest", schedule}});
    const auto firstLevels = [&] {
        std::string states;
        for (int level = 1; level <= 8; ++level) {
            states += Engine::NameOf(offers.GetPlacementSettings("chest", level).showAdsState).front();
        }
        return states;
    };
    EXPECT_EQ(firstLevels(), "NFNRRNRN");
    schedule->RewardedLoop.clear();
    EXPECT_EQ(firstLevels(), "NFNRNNNN");

    EXPECT_THROW(offers.GetPlacementSettings("chest", 0), Engine::Error);
    EXPECT_THROW(offers.GetPlacementSettings("roulette", 1), Engine::Error);
}
