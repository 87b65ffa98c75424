#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "game/shooting/targets/generation/TargetTypesPoolFactory.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/data/ChestsData.h"
#include "services/data/DataHub.h"
#include "services/data/ShopData.h"
#include "services/data/TargetsData.h"
#include "services/data/rewards/RewardItems.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"
#include "services/prefs/IPrefsService.h"
#include "services/rewards/ChestsService.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace Engine;
using namespace Tambrel;

namespace {

struct ShopTest : testing::Test {
    // Nothing else can be won then.
    void Offer(std::vector<GrinderSkinType> grinders) {
        auto& data = const_cast<ShopData&>(DataHub::Shop());
        const std::vector<std::string> files = data.rewardItems.At(InventoryItemType::Grinder);
        for (const InventoryItemType kind : ValuesOf<InventoryItemType>()) data.rewardItems[kind].clear();
        for (const GrinderSkinType skin : grinders) {
            for (const std::string& file : files) {
                const bool isIt = Resources::Load<GrinderSkinRewardItemAsset>(file)->skinType == skin;
                if (isIt) data.rewardItems[InventoryItemType::Grinder].push_back(file);
            }
        }
        data.openNewTicketsCost = 100;
    }
    GrinderSkinType Next() {
        const auto next = shop().RewardItemsController().GetNextRewardItem(InventoryItemType::Grinder);
        return next ? next->CreateInventoryItem()->AsGrinderSkin() : GrinderSkinType::None;
    }
    static IShopService& shop() { return ServicesHub::Instance().ShopService(); }

    Runtime runtime;
};

}  // namespace

TEST_F(ShopTest, GivesEverybodyWhatTheyStartWith) {
    std::vector<InventoryItem> given;
    for (const ShopItem* item : shop().GetItemsToHighlight()) given.push_back(item->InventoryItem);
    const std::vector<InventoryItem> expected = {CannonSkinType::Unicorn, GrinderSkinType::Unicorn,
                                                 CannonSkinType::Star, GrindableType::DarkBark,
                                                 GrinderSkinType::Purple};
    EXPECT_EQ(given, expected);
    EXPECT_FALSE(shop().TryUnlockItem(GrindableType::KitchenBanana, true)) << "bonus worlds have no place in the shop";
}

TEST_F(ShopTest, ATargetWonBeforeTheFirstRowJoinsThoseOfTheStart) {
    const ShopItem* won = shop().TryUnlockItem(TargetType::Common_Llama, false);
    ASSERT_TRUE(won);
    std::vector<TargetType> expected = DataHub::Targets().targetsUnlockedByDefault;
    expected.push_back(TargetType::Common_Llama);
    EXPECT_TRUE(std::ranges::is_permutation(TargetTypesPoolFactory::GetUnlockedTargetTypes(), expected));
    for (const ShopItem* item : shop().GetItems(InventoryItemType::Target)) EXPECT_EQ(item->IsNew, item == won);
}

TEST_F(ShopTest, RewardsComeInTurnAndNeverTwice) {
    Offer({GrinderSkinType::Brown, GrinderSkinType::Red, GrinderSkinType::None, GrinderSkinType::Ocean});
    EXPECT_EQ(Next(), GrinderSkinType::Brown);
    shop().TryUnlockItem(GrinderSkinType::Red, false);
    EXPECT_EQ(Next(), GrinderSkinType::Ocean);  // past what is owned and what can't be given
    EXPECT_EQ(Next(), GrinderSkinType::Brown);  // it wasn't taken
    shop().TryUnlockItem(GrinderSkinType::Brown, false);
    shop().TryUnlockItem(GrinderSkinType::Ocean, false);
    EXPECT_EQ(Next(), GrinderSkinType::None);
}

TEST_F(ShopTest, UnlocksAndChooses) {
    Offer({GrinderSkinType::Brown});
    std::string heard;
    auto& events = ServicesHub::Instance().GameEventService().ShopEvents;
    const Subscription selected = events.ItemSelected.Subscribe([&](ShopItem&) { heard += "selected "; });
    const Subscription unlocked = events.ItemUnlocked.Subscribe([&](ShopItem&) { heard += "unlocked "; });

    ServicesHub::Instance().CurrencyService().EarnMoney(99);
    shop();
    heard.clear();
    EXPECT_FALSE(shop().IsUnlockWithMoneyAvailable(InventoryItemType::Grinder));
    ServicesHub::Instance().CurrencyService().EarnMoney(1);
    EXPECT_TRUE(shop().IsUnlockWithMoneyAvailable(InventoryItemType::Grinder));

    ASSERT_TRUE(shop().TryUnlockRandomItem(InventoryItemType::Grinder, true));
    EXPECT_EQ(heard, "selected unlocked ");
    EXPECT_EQ(ServicesHub::Instance().PlayerDataService().Skins().GrinderSkin(), GrinderSkinType::Brown);
    EXPECT_FALSE(shop().IsUnlockWithMoneyAvailable(InventoryItemType::Grinder)) << "all of them are owned";

    ShopItem target{TargetType::Common_Target_L, true};
    EXPECT_FALSE(shop().TrySelectItem(target));
}

TEST_F(ShopTest, ChestsGoOnWithTheNextKind) {
    Offer({GrinderSkinType::Brown});
    NineChests& chests = ServicesHub::Instance().Chests().NineChests();
    const auto prize = chests.GetBestPrize();
    ASSERT_TRUE(prize);
    EXPECT_EQ(prize->CreateInventoryItem(), GrinderSkinType::Brown);
    EXPECT_TRUE(prize->TryGive());
    EXPECT_FALSE(chests.GetBestPrize()) << "nothing is left to win";
    EXPECT_EQ(chests.GetCommonItems(8).size(), 8u);

    ServicesHub::Instance().PrefsService().SetInt("best_prize_index", 10);
    EXPECT_EQ(chests.BestPrizeOpenIndex(), 5);
    EXPECT_GE(DataHub::Chests().nineChestsSettings.bestPrizes.size(), AbTestData().bestPrizeOpenIndices.size())
        << "the last ones would never count";
    AbTestData::Instance().bestPrizeOpenIndices.clear();
    EXPECT_EQ(chests.BestPrizeOpenIndex(), 5) << "without a list the usual one is taken";
}
