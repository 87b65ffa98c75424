/*
 * Turns the shop's lists of file paths into loaded reward items, for one inventory type at a time
 * and in the order in which the asset lists them.
 */
#include "services/data/ShopData.h"

#include "engine/resources/Resources.h"
#include "services/data/rewards/IRewardItem.h"

using namespace Engine;

namespace Tambrel {

void ShopData::Describe(Describer<ShopData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ShopData, rewardItems, adReward, openNewTicketsCost);
}
ENGINE_REGISTER(ShopData);

std::vector<std::shared_ptr<const IRewardItem>> ShopData::GetRewardItems(InventoryItemType type) const {
    std::vector<std::shared_ptr<const IRewardItem>> rewards;
    for (const std::string& path : rewardItems.At(type)) {
        const auto asset = Resources::Load<DataAsset>(path);
        if (!asset) continue;
        // The cast gives null for an asset of another class, so the check after the push throws
        // before such an entry can reach a caller.
        rewards.push_back(std::dynamic_pointer_cast<const IRewardItem>(asset));
        if (!rewards.back()) throw InvalidCast(path + " is no reward item.");
    }
    return rewards;
}

}  // namespace Tambrel
