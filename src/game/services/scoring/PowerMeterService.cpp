/*
 * Counts hits on the power meter and tells whether it still has items to win.
 */
#include "game/services/scoring/PowerMeterService.h"

#include "game/services/data/DataHub.h"
#include "game/services/data/PowerMeterData.h"
#include "game/services/shop/IShopService.h"
#include "game/services/shop/RewardItemsController.h"

#include <algorithm>

namespace Tambrel {

bool PowerMeterService::TryHit() {
    if (!CanHit()) return false;
    // Only a hit that CanHit allows is counted.
    ++hits;
    return true;
}

// One kind with a locked item is enough, and an empty reward order gives false.
bool PowerMeterService::HasLockedRewardItems() const {
    return std::ranges::any_of(DataHub::PowerMeter().GetItemRewardOrderData(), [this](InventoryItemType type) {
        return shop.RewardItemsController().GetLockedCount(type) > 0;
    });
}

}  // namespace Tambrel
