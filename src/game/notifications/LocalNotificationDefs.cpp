/*
 * Holds the texts of the reminders and puts together the list for the daily ones. GenerateDaily
 * asks the shop, the fair and the player's keys which offers still make sense, and mixes them with
 * texts that need no condition.
 */
#include "game/notifications/LocalNotificationDefs.h"

#include "engine/text/Format.h"
#include "services/ServicesHub.h"
#include "services/fair/IFunFairServices.h"
#include "services/player/ICurrencyService.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

namespace Tambrel {

const LocalNotificationDef LocalNotificationDefs::RareLog{"Unlock a rare Log!", "😎 Let’s Go to Shop!"};
const LocalNotificationDef LocalNotificationDefs::UniqueCannon{"Unlock a unique Cannon!", "🛒 Let’s Go to Shop!"};
const LocalNotificationDef LocalNotificationDefs::Lootbox{"Get a lootbox!", "📦 Let’s Play! Complete few levels!"};
const LocalNotificationDef LocalNotificationDefs::Fair{"Build a fair!", "🎪 Let’s Play! Complete few levels!"};
const LocalNotificationDef LocalNotificationDefs::Bravik{"Bravik!", "😎 Come On! Hit all targets!"};
const LocalNotificationDef LocalNotificationDefs::FreeMinute{"Free minute?", "😀 Let’s Play! Enjoy it!"};
const LocalNotificationDef LocalNotificationDefs::SomeFun{"Do you want some fun?", "😎 Let’s play! Now!"};
const LocalNotificationDef LocalNotificationDefs::Bored{"Bored?", "😀 Let’s Play! Have QUICK FUN!"};
const LocalNotificationDef LocalNotificationDefs::Roulette{"New stuff in Roulette!", "🎲 Spin for free!"};

// Copies the texts above, so it must stay below them: these objects are initialized in the order
// of their definitions in the file.
const std::vector<LocalNotificationDef> LocalNotificationDefs::Novice{RareLog, UniqueCannon, Fair, Bravik};

std::vector<LocalNotificationDef> LocalNotificationDefs::GenerateDaily(const ICurrencyService& currency) {
    constexpr int keysForChests = 3;
    ServicesHub& hub = ServicesHub::Instance();
    const RewardItemsController& rewards = hub.ShopService().RewardItemsController();

    std::vector<LocalNotificationDef> daily;
    if (rewards.GetLockedCount(InventoryItemType::Grindable) > 0) daily.push_back(RareLog);
    if (rewards.GetLockedCount(InventoryItemType::Cannon) > 0) daily.push_back(UniqueCannon);
    // Added without a condition, like the four further down, so the list has at least five
    // entries. ScheduleDaily relies on that when it takes a remainder by the list's size.
    daily.push_back(Lootbox);
    // A negative price leaves the fair out; a price of 0 doesn't.
    if (hub.FunFairUnlockService().GetNextUnlockHammersPrice() >= 0) daily.push_back(Fair);
    daily.insert(daily.end(), {Bravik, FreeMinute, SomeFun, Bored});
    // With 1 key the text asks for 2 more; from 3 keys on there is no such reminder.
    if (const int missing = keysForChests - currency.GetKeys(); missing > 0) {
        daily.emplace_back(Engine::Format("Collect {0} keys!", missing), "😎 Come On! Win a best prize!");
    }
    return daily;
}

}  // namespace Tambrel
