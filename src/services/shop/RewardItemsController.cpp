#include "services/shop/RewardItemsController.h"

#include "services/data/DataHub.h"
#include "services/data/ShopData.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/TurnByTurn.h"
#include "services/shop/IShopService.h"

#include <algorithm>

namespace Tambrel {

static bool IsLocked(const IRewardItem& reward, const IShopService& shop) {
    const std::optional<InventoryItem> item = reward.CreateInventoryItem();
    return item && shop.IsLocked(*item);
}

std::shared_ptr<const IRewardItem> RewardItemsController::GetNextRewardItem(InventoryItemType type) {
    return NextInTurn(prefs, PrefsKeys::Shop::GetRewardItemIndexKey(type), DataHub::Shop().GetRewardItems(type),
                      [this](const std::shared_ptr<const IRewardItem>& reward) {
                          return IsLocked(*reward, shop) ? reward : nullptr;
                      });
}

int RewardItemsController::GetLockedCount(InventoryItemType type) const {
    return static_cast<int>(std::ranges::count_if(DataHub::Shop().GetRewardItems(type),
                                                  [this](const auto& reward) { return IsLocked(*reward, shop); }));
}

bool RewardItemsController::HasLocked(const std::vector<InventoryItemType>& types) const {
    return std::ranges::any_of(types, [this](InventoryItemType type) { return GetLockedCount(type) > 0; });
}

}  // namespace Tambrel
