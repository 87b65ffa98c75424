/*
 * Describes the shop's asset fields and turns its typed item lists into rewards that callers can
 * handle alike. GetRewardItems picks the list by item kind, and RewardsOf wraps each entry in an
 * InventoryRewardItem.
 */
#include "game/services/data/ShopData.h"

#include "game/services/data/rewards/InventoryRewardItem.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Works for any T that converts implicitly to InventoryItem. The order of the list is kept, and
// each call makes new reward objects, so compare their items and not their pointers.
template <class T>
std::vector<std::shared_ptr<const IRewardItem>> RewardsOf(const std::vector<T>& items) {
    std::vector<std::shared_ptr<const IRewardItem>> rewards;
    for (const T item : items) rewards.push_back(std::make_shared<InventoryRewardItem>(item));
    return rewards;
}

}  // namespace

void ShopData::Describe(Describer<ShopData>& type) {
    type.Base<DataAsset>();
    type.Field("cannons", &ShopData::cannons);
    type.Field("grindables", &ShopData::grindables);
    type.Field("grinders", &ShopData::grinders);
    type.Field("targets", &ShopData::targets);
    type.Field("adReward", &ShopData::adReward);
    type.Field("openNewTicketsCost", &ShopData::openNewTicketsCost);
}
ENGINE_REGISTER(ShopData);

std::vector<std::shared_ptr<const IRewardItem>> ShopData::GetRewardItems(InventoryItemType type) const {
    switch (type) {
        case InventoryItemType::Cannon: return RewardsOf(cannons);
        case InventoryItemType::Grindable: return RewardsOf(grindables);
        case InventoryItemType::Grinder: return RewardsOf(grinders);
        case InventoryItemType::Target: return RewardsOf(targets);
        // A kind that the shop doesn't list gives no rewards instead of an error.
        default: return {};
    }
}

}  // namespace Tambrel
