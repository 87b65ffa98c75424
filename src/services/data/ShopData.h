#pragma once
#include "engine/resources/Asset.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class IRewardItem;

class ShopData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ShopData>& type);

    // What the player can win and buy of each kind, in that order: the paths of the items' files.
    Engine::Dictionary<InventoryItemType, std::vector<std::string>> rewardItems;
    int adReward = 0;            // tickets for a video
    int openNewTicketsCost = 0;  // tickets for the next item of a kind

    // An item whose file is missing is left out; a file that is no reward is an error.
    std::vector<std::shared_ptr<const IRewardItem>> GetRewardItems(InventoryItemType type) const;
};

}  // namespace Tambrel
