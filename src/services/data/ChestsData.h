#pragma once
#include "engine/resources/Asset.h"
#include "services/data/rewards/RewardItems.h"

namespace Tambrel {

struct NineChestsSettings {
    static void Describe(Engine::Describer<NineChestsSettings>& type);
    std::vector<InventoryItemType> bestPrizes;       // kinds that the best prize comes from, in turn
    std::vector<TicketsRewardItem> topCommonPrizes;  // one of them is the best prize when the player owns everything
    std::vector<TicketsRewardItem> commonPrizes;
};

struct SingleChestSettings {
    static void Describe(Engine::Describer<SingleChestSettings>& type);
    std::vector<InventoryItemType> rewards;  // in turn
    TicketsRewardItem ticketsRewardItem;     // unused: who owns everything meets no single chest
};

class ChestsData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ChestsData>& type);
    NineChestsSettings nineChestsSettings;
    SingleChestSettings singleChestSettings;
};

}  // namespace Tambrel
