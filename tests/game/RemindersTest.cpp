#include "engine/app/Notifications.h"
#include "engine/loop/Runtime.h"
#include "game/notifications/LocalNotificationServiceImpl.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/fair/IFunFairServices.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/rewards/IRouletteService.h"
#include "services/shop/IShopService.h"

#include <gmock/gmock.h>

#include <set>

using namespace Engine;
using namespace Tambrel;

namespace {

// "01 10:00" in a June that is still to come.
DateTime InJune(const std::string& time) {
    return DateTime(DateTime::Parse("2100-06-" + time.substr(0, 2) + "T" + time.substr(3) + ":00")->SinceYear1(),
                    DateTime::Kind::Local);
}

struct RemindedPlayer final : IPlayerDataService {
    int CurrentLevel() const override { return level; }
    DateTime FirstLaunchDateTime() const override { return firstLaunch; }

    int MatchesPlayed() const override { return 0; }
    Tambrel::Skins& Skins() override { throw NotImplemented("Skins"); }
    int KeyEarnLatestLevel() const override { return -1; }
    void WriteKeyEarnLatestLevel() override {}
    void WriteFirstLaunchDateTimeIfNeeded() override {}

    int level = 1;
    DateTime firstLaunch;
};

struct RemindingRoulette final : IRouletteService {
    bool IsUnlocked() const override { return hoursLeft > 0; }
    TimeSpan TimeUntilRefresh() const override { return std::chrono::hours(hoursLeft); }

    bool IsRouletteRefreshed() const override { return false; }
    std::vector<std::shared_ptr<RouletteRewardInfo>> LastRewardData() const override { return {}; }
    bool TryRefresh() override { return false; }
    void SetFreeSpinUnavailable() override {}
    bool ShouldShowRouletteAutomatically() override { return false; }
    void WriteRouletteShow() override {}

    int hoursLeft = 0;
};

}  // namespace

TEST(Reminders, EveryStartMakesAFreshSchedule) {
    struct Case {
        const char* firstLaunch;
        const char* now;
        int level, rouletteHours;
        std::vector<std::string> times;  // the first ones, in the order of scheduling
        size_t count;
    };
    const Case cases[] = {
        {"01 09:00", "01 09:00", 4, 0, {"02 10:00", "03 10:00"}, 9},
        {"01 15:00", "01 21:40", 3, 0, {"01 22:40", "03 10:00"}, 10},
        {"01 09:00", "01 22:30", 1, 0, {"02 10:00", "03 10:00"}, 9},
        {"01 15:00", "02 16:00", 4, 0, {"03 10:00"}, 9},
        {"01 09:00", "05 07:15", 1, 30, {"05 10:00", "06 13:15", "07 10:00"}, 9},
    };
    Runtime runtime;
    ServicesHub& hub = ServicesHub::Instance();
    for (const Case& c : cases) {
        SCOPED_TRACE(c.now);
        RemindedPlayer player;
        player.level = c.level;
        player.firstLaunch = InJune(c.firstLaunch);
        RemindingRoulette roulette;
        roulette.hoursLeft = c.rouletteHours;
        LocalNotificationServiceImpl(player, hub.GameEventService(), roulette, hub.CurrencyService(), [&] {
            return InJune(c.now);
        }).Start();

        const std::vector<Notification> all = Notifications::Scheduled();
        ASSERT_EQ(all.size(), c.count);
        for (size_t i = 0; i < c.times.size(); ++i) EXPECT_EQ(all[i].time, InJune(c.times[i])) << all[i].time.ToText();
        std::set<std::string> lastTitles;  // daily ones in every case
        for (size_t i = all.size() - 7; i < all.size(); ++i) lastTitles.insert(all[i].title);
        EXPECT_EQ(lastTitles.size(), 7u);
    }
}

TEST(Reminders, AskForTheKeysThatAreMissing) {
    Runtime runtime;
    ICurrencyService& currency = ServicesHub::Instance().CurrencyService();
    currency.EarnKeys(2);
    EXPECT_EQ(LocalNotificationDefs::GenerateDaily(currency).back().Title(), "Collect 1 keys!");
    currency.EarnKeys(1);
    EXPECT_EQ(LocalNotificationDefs::GenerateDaily(currency).size(), 8u);
}

TEST(Reminders, PromiseNothingThatThePlayerHas) {
    Runtime runtime;
    ServicesHub& hub = ServicesHub::Instance();
    const auto winAll = [&](InventoryItemType type) {
        for (const ShopItem* item : hub.ShopService().GetItems(type))
            hub.ShopService().TryUnlockItem(item->InventoryItem, false);
    };
    const auto promises = [&](const LocalNotificationDef& reminder) {
        return std::ranges::count(LocalNotificationDefs::GenerateDaily(hub.CurrencyService()), reminder.Title(),
                                  &LocalNotificationDef::Title) == 1;
    };
    EXPECT_TRUE(promises(LocalNotificationDefs::UniqueCannon));
    winAll(InventoryItemType::Cannon);
    EXPECT_FALSE(promises(LocalNotificationDefs::UniqueCannon));
    EXPECT_TRUE(promises(LocalNotificationDefs::RareLog));
    winAll(InventoryItemType::Grindable);
    EXPECT_FALSE(promises(LocalNotificationDefs::RareLog));
    EXPECT_TRUE(promises(LocalNotificationDefs::Fair));
    for (const std::string& id : DataHub::FunFair().GetAllItemIds()) hub.FunFairUnlockService().UnlockItem(id, "00");
    EXPECT_FALSE(promises(LocalNotificationDefs::Fair));
}

TEST(Reminders, MayComeOnlyWhileTheGameIsInTheBackground) {
    Runtime runtime;
    ServicesHub& hub = ServicesHub::Instance();
    RemindedPlayer player;
    RemindingRoulette roulette;
    LocalNotificationServiceImpl reminders(player, hub.GameEventService(), roulette, hub.CurrencyService());
    reminders.Start();
    for (const bool isInBackground : {false, true, false}) {
        reminders.XqApplicationStateRegister_OnApplicationEnteredBackground(isInBackground);
        EXPECT_EQ(Notifications::Scheduled().empty(), !isInBackground);
    }
}
