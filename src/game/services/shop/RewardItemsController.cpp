#include "game/services/shop/RewardItemsController.h"

#include "game/services/data/DataHub.h"
#include "game/services/data/ShopData.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"
#include "game/services/rewards/TurnByTurn.h"
#include "game/services/shop/IShopService.h"

#include <algorithm>

namespace Tambrel {

namespace {

// Also false for what the shop doesn't sell: it could never be given.
bool IsLocked(const IRewardItem& reward, const std::vector<ShopItem*>& items) {
    const std::optional<InventoryItem> item = reward.CreateInventoryItem();
    return item && std::ranges::any_of(items, [&](const ShopItem* offered) {
               return offered->InventoryItem == *item && !offered->IsUnlocked;
           });
}

}  // namespace

std::shared_ptr<const IRewardItem> RewardItemsController::GetNextRewardItem(InventoryItemType type) {
    const auto rewards = DataHub::Shop().GetRewardItems(type);
    const std::vector<ShopItem*> items = shop.GetItems(type);
    return NextInTurn(prefs, PrefsKeys::Shop::GetRewardItemIndexKey(type), rewards,
                      [&](const std::shared_ptr<const IRewardItem>& reward) {
                          return IsLocked(*reward, items) ? reward : nullptr;
                      });
}

int RewardItemsController::GetLockedCount(InventoryItemType type) const {
    const std::vector<ShopItem*> items = shop.GetItems(type);
    return static_cast<int>(std::ranges::count_if(
        DataHub::Shop().GetRewardItems(type), [&](const auto& reward) { return IsLocked(*reward, items); }));
}

}  // namespace Tambrel
