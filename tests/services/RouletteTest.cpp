#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/RouletteData.h"
#include "services/prefs/IPrefsService.h"
#include "services/rewards/IRouletteService.h"
#include "services/rewards/RealtimeTimer.h"
#include "services/rewards/RouletteRewardInfo.h"
#include "services/shop/IShopService.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct RouletteTest : testing::Test {
    Runtime runtime;
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    IRouletteService& roulette = ServicesHub::Instance().RouletteService();
};

}  // namespace

TEST_F(RouletteTest, ComesAgainWhenItsTimeIsOver) {
    EXPECT_FALSE(roulette.TryRefresh()) << "it opens at level 8";
    prefs.SetInt("current_level", 8);
    EXPECT_TRUE(roulette.ShouldShowRouletteAutomatically());
    roulette.WriteRouletteShow();
    EXPECT_FALSE(roulette.ShouldShowRouletteAutomatically());
    EXPECT_TRUE(roulette.IsRouletteRefreshed());

    roulette.SetFreeSpinUnavailable();
    EXPECT_FALSE(roulette.ShouldShowRouletteAutomatically());
    EXPECT_GT(roulette.TimeUntilRefresh(), std::chrono::hours(11));

    // The player comes back the next day.
    prefs.SetLong("roulette_timerfinish_time_key_postfix", (DateTime::UtcNow() - std::chrono::hours(1)).ToStored());
    EXPECT_TRUE(roulette.ShouldShowRouletteAutomatically());

    // The phone's clock was a year ahead.
    roulette.SetFreeSpinUnavailable();
    const auto year = std::chrono::hours(24 * 365);
    prefs.SetLong("roulette_timerstart_time_key_postfix", (DateTime::UtcNow() + year).ToStored());
    prefs.SetLong("roulette_timerfinish_time_key_postfix", (DateTime::UtcNow() + year).ToStored());
    EXPECT_TRUE(roulette.ShouldShowRouletteAutomatically());
}

TEST_F(RouletteTest, KeepsItsRewards) {
    prefs.SetInt("current_level", 8);
    roulette.TryRefresh();
    const auto rewards = roulette.LastRewardData();
    ASSERT_EQ(rewards.size(), 8u);
    EXPECT_EQ(rewards[0]->Type(), RouletteRewardType::Cannon);
    EXPECT_EQ(rewards[0]->CreateInventoryItem(), CannonSkinType::Gold);
    EXPECT_EQ(rewards[1]->Type(), RouletteRewardType::Currency);
    EXPECT_EQ(rewards[6]->Type(), RouletteRewardType::Target);
    EXPECT_TRUE(rewards[0]->IsAvailable(ServicesHub::Instance().ShopService()));
    ServicesHub::Instance().ShopService().TryUnlockItem(CannonSkinType::Gold, false);
    EXPECT_FALSE(rewards[0]->IsAvailable(ServicesHub::Instance().ShopService()));

    LogCapture log;
    prefs.SetString("last_spin_roulette_reward", R"(["{\"AssemblyQualifiedName\":\"Tambrel.Elephant\"}","nonsense"])");
    EXPECT_TRUE(roulette.LastRewardData().empty());
}

TEST_F(RouletteTest, TheFirstSectorWinsTwiceAsOftenAsEachOther) {
    RouletteData::Rewards rewards;
    for (const size_t count : {1, 7, 9, 8}) {  // too few or too many for the wheel: the usual ones are taken
        AbTestData::Instance().rouletteTicketRewards.assign(count, 5);
        rewards = DataHub::Roulette().GetRewardPack(ServicesHub::Instance().ShopService());
        ASSERT_EQ(rewards.size(), 8u) << count;
    }
    std::map<const RouletteRewardInfo*, int> wins;
    for (int i = 0; i < 9000; ++i) ++wins[DataHub::Roulette().GetRandomSpinReward(rewards).get()];
    for (const auto& reward : rewards) EXPECT_NEAR(wins[reward.get()], reward == rewards.front() ? 2000 : 1000, 150);
}

TEST(RealtimeTimer, TellsOnceThatItsTimeIsOver) {
    Runtime runtime;
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    RealtimeTimer timer("egg", prefs);
    int told = 0;
    timer.onTimeOver.Add([&] { ++told; });
    timer.Tick();
    timer.Start(3600);
    EXPECT_THROW(timer.Start(1), InvalidOperation);
    EXPECT_EQ(timer.FinishTime() - timer.StartTime(), std::chrono::hours(1));
    timer.Tick();
    EXPECT_EQ(told, 0);

    prefs.SetLong(timer.FinishTimeKey(), timer.StartTime().ToStored());  // the player comes back later
    for (int frame = 0; frame < 2; ++frame) timer.Tick();
    EXPECT_EQ(told, 1);
    EXPECT_FALSE(prefs.HasKey(timer.StartTimeKey()) || prefs.HasKey(timer.FinishTimeKey()));
}
