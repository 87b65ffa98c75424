#pragma once
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

namespace Tambrel {

struct CashRangeRewardData;
class IPrefsService;
class IShopService;
class PowerMeterData;

// Decides what the strength machine's three slots offer: things that the player lacks, each slot taking its kinds in
// turn from visit to visit, or else tickets.
class PowerMeterRewardsFactory {
public:
    using Order = std::vector<InventoryItemType>;
    using Reward = std::shared_ptr<const IRewardItem>;

    PowerMeterRewardsFactory(IPrefsService& prefsService, IShopService& shopService);

    // For each slot its kinds of which something is left. The last slot has the second's when its own are used up.
    std::vector<Order> GenerateItemRewardOrders() const;
    // One for each order, and no thing twice. This counts as a visit.
    std::vector<Reward> GenerateRewards(const std::vector<Order>& orders);
    std::vector<Reward> GenerateRewards() { return GenerateRewards(GenerateItemRewardOrders()); }

    int GenerationIndex() const;
    void SetGenerationIndex(int index);

private:
    void RemoveUnlockedItemTypes(Order& order) const;
    Reward GenerateRewardItem(const Order& order, int generationIndex);  // null when there is none
    static Reward GenerateTicketsRewardItem(const CashRangeRewardData& range);

    IPrefsService& prefsService;
    IShopService& shopService;
    const PowerMeterData& powerMeterData;
};

}  // namespace Tambrel
