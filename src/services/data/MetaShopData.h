#pragma once
#include "engine/resources/Asset.h"
#include "services/data/CashRangeRewardData.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

// The offers that may follow a level. Slots count from 0.
class MetaShopData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<MetaShopData>& type);

    std::vector<InventoryItemType> itemTypesOrder;                 // kinds that the slots take items from, in turn
    CashRangeRewardData slot1, slot2, slot3;                       // what an item costs
    CashRangeRewardData ticketsSlot1, ticketsSlot2, ticketsSlot3;  // what is given when there is no item left

    const CashRangeRewardData& GetCashRangeRewardData(int slotIndex) const;
    const CashRangeRewardData& GetTicketsRangeRewardData(int slotIndex) const;
};

}  // namespace Tambrel
