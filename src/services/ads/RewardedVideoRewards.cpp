#include "services/ads/RewardedVideoRewards.h"

#include "engine/text/Format.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel::RewardedVideoRewards {

std::string GetWithTicketsCount(int count) { return Engine::Format("{0}_{1}", Tickets, count); }

std::string GetWithInventoryItem(const InventoryItem& item) { return item.ToString(); }

std::string GetWithFunFairItemVariant(const std::string& itemId, const std::string& variantId) {
    return Engine::Format("{0}_{1}_{2}", FunFair, itemId, variantId);
}

}  // namespace Tambrel::RewardedVideoRewards
