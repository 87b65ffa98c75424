#pragma once
#include "engine/resources/Asset.h"
#include "game/services/inventory/InventoryItem.h"

namespace Tambrel {

class IRewardItem;

class ShopData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ShopData>& type);

    // What the player can win and buy of each kind, in that order.
    std::vector<CannonSkinType> cannons;
    std::vector<GrindableType> grindables;
    std::vector<GrinderSkinType> grinders;
    std::vector<TargetType> targets;

    int adReward = 0;            // tickets for a video
    int openNewTicketsCost = 0;  // tickets for the next item of a kind

    std::vector<std::shared_ptr<const IRewardItem>> GetRewardItems(InventoryItemType type) const;
};

}  // namespace Tambrel
