#include "services/scoring/PowerMeterService.h"

#include "services/data/DataHub.h"
#include "services/data/PowerMeterData.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

#include <algorithm>

namespace Tambrel {

bool PowerMeterService::TryHit() {
    if (!CanHit()) return false;
    ++hits;
    return true;
}

bool PowerMeterService::HasLockedRewardItems() const {
    return std::ranges::any_of(DataHub::PowerMeter().GetItemRewardOrderData(), [this](InventoryItemType type) {
        return shop.RewardItemsController().GetLockedCount(type) > 0;
    });
}

}  // namespace Tambrel
