#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/inventory/InventoryService.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"
#include "services/prefs/IPrefsService.h"
#include "services/shop/IShopService.h"

#include <gtest/gtest.h>

#include <sys/wait.h>
#include <unistd.h>
#include <csignal>
#include <thread>

using namespace Engine;
using namespace Tambrel;

namespace {

struct ProgressTest : testing::Test {
    // Plays in a process of its own that is killed a second later.
    void PlayAndKill(const std::function<void(ServicesHub&)>& play) {
        const pid_t player = fork();
        if (player == 0) {
            Runtime runtime({.dataFolder = folder});
            play(ServicesHub::Instance());
            std::this_thread::sleep_for(std::chrono::seconds(1));
            kill(getpid(), SIGKILL);
        }
        int status = 0;
        waitpid(player, &status, 0);
        ASSERT_TRUE(WIFSIGNALED(status));
    }

    TestFolder folder;
};

}  // namespace

TEST_F(ProgressTest, SurvivesAKill) {
    PlayAndKill([](ServicesHub& game) {
        game.ShopService().TryUnlockItem(CannonSkinType::Gold, true);
        game.PlayerDataService();
        game.GameEventService().ResultEvents.PreparingResultEnter.Raise();
        game.GameEventService().ResultEvents.PreparingLevelExit.Raise();
        game.CurrencyService().EarnMoney(45);
        game.CurrencyService().EarnKeys(2);
        game.CurrencyService().EarnHammers(3);
    });

    Runtime runtime({.dataFolder = folder});
    ServicesHub& game = ServicesHub::Instance();
    EXPECT_EQ(game.PlayerDataService().CurrentLevel(), 2);
    EXPECT_EQ(game.PlayerDataService().MatchesPlayed(), 1);
    EXPECT_EQ(game.PlayerDataService().Skins().CannonSkin(), CannonSkinType::Gold);
    EXPECT_TRUE(game.InventoryService().HasItem(CannonSkinType::Gold));
    EXPECT_EQ(game.CurrencyService().GetMoney(), 45);
    EXPECT_EQ(game.CurrencyService().GetKeys(), 2);
    EXPECT_EQ(game.CurrencyService().GetHammers(), 3);
    EXPECT_FALSE(game.ShopService().HasNewItems());
}

TEST_F(ProgressTest, DamagedEntriesCostNothingElse) {
    {
        Runtime runtime({.dataFolder = folder});
        IPrefsService& prefs = ServicesHub::Instance().PrefsService();
        prefs.SetString("inventory_items", R"(["1_2",{},"Hat_3","2_8","4"])");  // from another version of the game
        prefs.SetString("cannon_skin", "Rainbow");
        prefs.SetString("grinder_skin", "77");
        prefs.SetInt("current_level", -5);
        prefs.SetInt("keys_amount", -1);
        prefs.SetInt("matches_played", std::numeric_limits<int>::max());
        prefs.SetString("first_launch_timestamp", "yesterday");
    }
    LogCapture log;
    Runtime runtime({.dataFolder = folder});
    ServicesHub& game = ServicesHub::Instance();
    EXPECT_TRUE(game.InventoryService().HasItem(CannonSkinType::Gold));
    EXPECT_TRUE(game.InventoryService().HasItem(GrindableType::DarkBark));
    EXPECT_EQ(game.PlayerDataService().Skins().CannonSkin(), CannonSkinType::Star);
    EXPECT_EQ(game.PlayerDataService().Skins().GrinderSkin(), GrinderSkinType::Purple);
    EXPECT_EQ(game.PlayerDataService().CurrentLevel(), 1);
    EXPECT_EQ(game.CurrencyService().GetKeys(), 0);
    game.PrefsService().AddToCount("matches_played", 1);
    EXPECT_EQ(game.PlayerDataService().MatchesPlayed(), IPrefsService::mostCount);
    EXPECT_TRUE(log.Contains("Hat_3"));
    game.PlayerDataService().WriteFirstLaunchDateTimeIfNeeded();
    EXPECT_LT(DateTime::Now() - game.PlayerDataService().FirstLaunchDateTime(), std::chrono::hours(1));
    const DateTime nextYear = DateTime::Now() + std::chrono::days(365);  // from a clock that was ahead
    game.PrefsService().SetLong("first_launch_timestamp", nextYear.ToStored());
    game.PlayerDataService().WriteFirstLaunchDateTimeIfNeeded();
    EXPECT_LE(game.PlayerDataService().FirstLaunchDateTime(), DateTime::Now());

    // What this version doesn't know is still there for the other one.
    game.InventoryService().TryAddItem(GrindableType::Bat, true);
    EXPECT_EQ(game.PrefsService().GetString("inventory_items", ""), R"(["1_2","2_8","2_1","Hat_3","4"])");
}

TEST_F(ProgressTest, WhatIsTakenBackIsGone) {
    Runtime runtime({.dataFolder = folder});
    IInventoryService& inventory = ServicesHub::Instance().InventoryService();
    const InventoryItem bat = GrindableType::Bat, bone = GrindableType::Bone;
    inventory.TryAddItem(bat, true);
    inventory.TryAddItem(bone, true);
    inventory.TryAddItem(CannonSkinType::Gold, false);
    EXPECT_EQ(inventory.GetItems(InventoryItemType::Grindable), (std::vector{bat, bone}));
    EXPECT_EQ(inventory.GetAllItems().size(), 3u);
    EXPECT_EQ(inventory.TryRemoveItem(bat, true), bat);
    EXPECT_FALSE(inventory.TryRemoveItem(bat, true));
    EXPECT_EQ(inventory.TryRemoveItem(bone, false), bone);
    inventory.Load();
    EXPECT_FALSE(inventory.HasItem(bat));
    EXPECT_TRUE(inventory.HasItem(bone)) << "that wasn't saved";

    Skins& skins = ServicesHub::Instance().PlayerDataService().Skins();
    skins.SetCannonSkin(CannonSkinType::Gold);
    skins.SetGrinderSkin(GrinderSkinType::Ocean);
    skins.SetGrindableSkin(GrindableType::Bone);
    for (const InventoryItemType type : {InventoryItemType::Cannon, InventoryItemType::Grindable}) {
        skins.SetStartSkins(type);
    }
    EXPECT_EQ(skins.CannonSkin(), Skins::StartingCannonSkin);
    EXPECT_EQ(skins.GrindableSkin(), Skins::StartingGrindable);
    EXPECT_EQ(skins.GrinderSkin(), GrinderSkinType::Ocean);
}

TEST_F(ProgressTest, TheNextThingDoesNotUndoWhatWasStoredMeanwhile) {
    Runtime runtime({.dataFolder = folder});
    IPrefsService& prefs = ServicesHub::Instance().PrefsService();
    IInventoryService& inventory = ServicesHub::Instance().InventoryService();
    const InventoryItem gold = CannonSkinType::Gold, bat = GrindableType::Bat, bone = GrindableType::Bone;
    inventory.TryAddItem(gold, true);
    prefs.DeleteAll();  // as a developer does
    inventory.TryAddItem(bat, true);
    EXPECT_EQ(prefs.GetString("inventory_items", ""), R"(["2_1"])");

    prefs.SetString("inventory_items", R"(["1_2"])");  // from a save that another program had locked until now
    inventory.TryAddItem(bone, true);
    EXPECT_EQ(inventory.GetAllItems(), (std::vector{gold, bone}));
}

TEST_F(ProgressTest, AShelfThatWasSeenHasNothingNew) {
    Runtime runtime({.dataFolder = folder});
    IShopService& shop = ServicesHub::Instance().ShopService();
    EXPECT_EQ(shop.TryUnlockItem(CannonSkinType::Gold, false)->ToString(), "Cannon_Gold Unlocked: True New: True");
    shop.TryUnlockItem(GrindableType::Bat, false);
    shop.ResetNewItems(InventoryItemType::Cannon);
    EXPECT_FALSE(shop.HasNewItems(InventoryItemType::Cannon));
    EXPECT_TRUE(shop.HasNewItems(InventoryItemType::Grindable));
}

TEST_F(ProgressTest, NobodySpendsWhatTheyDontHave) {
    Runtime runtime({.dataFolder = folder});
    ICurrencyService& currency = ServicesHub::Instance().CurrencyService();
    std::vector<std::pair<int, int>> changes;
    const Subscription changed = ServicesHub::Instance().GameEventService().CurrencyEvents.MoneyChanged.Subscribe(
        [&](int now, int before) { changes.emplace_back(now, before); });
    currency.EarnMoney(10);
    EXPECT_THROW(currency.SpendMoney(11), ArgumentOutOfRange);
    currency.SpendMoney(10);
    EXPECT_EQ(changes, (std::vector<std::pair<int, int>>{{10, 0}, {0, 10}}));

    using Currency = ICurrencyService;
    const struct {
        void (Currency::*earn)(int);
        void (Currency::*spend)(int);
        int (Currency::*get)() const;
    } purses[] = {{&Currency::EarnMoney, &Currency::SpendMoney, &Currency::GetMoney},
                  {&Currency::EarnStars, &Currency::SpendStars, &Currency::GetStars},
                  {&Currency::EarnKeys, &Currency::SpendKeys, &Currency::GetKeys},
                  {&Currency::EarnHammers, &Currency::SpendHammers, &Currency::GetHammers}};
    for (int i = 0; i < 4; ++i) (currency.*purses[i].earn)(10 + i);
    for (const auto& purse : purses) (currency.*purse.spend)(5);
    for (int i = 0; i < 4; ++i) EXPECT_EQ((currency.*purses[i].get)(), 5 + i) << "each is its own";
}
