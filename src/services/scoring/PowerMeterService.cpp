#include "services/scoring/PowerMeterService.h"

#include "services/data/DataHub.h"
#include "services/data/PowerMeterData.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

namespace Tambrel {

bool PowerMeterService::TryHit() {
    if (!CanHit()) return false;
    ++hits;
    return true;
}

bool PowerMeterService::HasLockedRewardItems() const {
    return shop.RewardItemsController().HasLocked(DataHub::PowerMeter().GetItemRewardOrderData());
}

}  // namespace Tambrel
