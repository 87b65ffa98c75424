#pragma once
#include "engine/resources/Asset.h"
#include "services/data/CashRangeRewardData.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

// What the strength tester gives for each of its three hits. Slots count from 0.
class PowerMeterData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<PowerMeterData>& type);

    CashRangeRewardData slot1TicketsRange, slot2TicketsRange, slot3TicketsRange;
    std::vector<InventoryItemType> slot1RewardTypesOrder, slot2RewardTypesOrder, slot3RewardTypesOrder;  // in turn
    std::vector<InventoryItemType> DefaultSlotRewardTypesOrder;  // empty, which means tickets; not in the file

    const CashRangeRewardData& GetTicketsRewardData(int slotIndex) const;
    const std::vector<InventoryItemType>& GetItemRewardOrderData(int slotIndex) const;
    std::vector<InventoryItemType> GetItemRewardOrderData() const;  // of all slots, the best first
    int GetMaxGenerationIndex() const;                              // the longest order's length
};

}  // namespace Tambrel
