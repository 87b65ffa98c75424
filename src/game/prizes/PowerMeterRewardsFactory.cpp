#include "game/prizes/PowerMeterRewardsFactory.h"

#include "services/data/DataHub.h"
#include "services/data/PowerMeterData.h"
#include "services/data/rewards/RewardItems.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

#include <algorithm>

namespace Tambrel {

PowerMeterRewardsFactory::PowerMeterRewardsFactory(IPrefsService& prefsService, IShopService& shopService)
    : prefsService(prefsService), shopService(shopService), powerMeterData(DataHub::PowerMeter()) {}

int PowerMeterRewardsFactory::GenerationIndex() const {
    return prefsService.GetCount(PrefsKeys::PowerMeterGenerationIndex);
}

void PowerMeterRewardsFactory::SetGenerationIndex(int index) {
    prefsService.SetInt(PrefsKeys::PowerMeterGenerationIndex, index);
}

std::vector<PowerMeterRewardsFactory::Order> PowerMeterRewardsFactory::GenerateItemRewardOrders() const {
    std::vector<Order> orders;
    for (const int slot : {0, 1, 2})
        RemoveUnlockedItemTypes(orders.emplace_back(powerMeterData.GetItemRewardOrderData(slot)));
    if (orders[2].empty()) orders[2] = std::exchange(orders[1], powerMeterData.DefaultSlotRewardTypesOrder);
    return orders;
}

void PowerMeterRewardsFactory::RemoveUnlockedItemTypes(Order& order) const {
    std::erase_if(order, [this](InventoryItemType type) {
        return shopService.RewardItemsController().GetLockedCount(type) == 0;
    });
}

std::vector<PowerMeterRewardsFactory::Reward> PowerMeterRewardsFactory::GenerateRewards(
    const std::vector<Order>& orders) {
    const int generation = GenerationIndex();
    std::vector<Reward> rewards;
    for (const Order& order : orders) {
        const Reward item = GenerateRewardItem(order, generation);
        // The last thing of its kind comes up for every slot that asks, but can be won only once.
        const bool isNew = item && std::ranges::none_of(rewards, [&](const Reward& earlier) {
                               return earlier->CreateInventoryItem() == item->CreateInventoryItem();
                           });
        const auto slot = static_cast<int>(rewards.size());
        rewards.push_back(isNew ? item : GenerateTicketsRewardItem(powerMeterData.GetTicketsRewardData(slot)));
    }
    SetGenerationIndex(generation + 1 < powerMeterData.GetMaxGenerationIndex() ? generation + 1 : 0);
    return rewards;
}

PowerMeterRewardsFactory::Reward PowerMeterRewardsFactory::GenerateRewardItem(const Order& order, int generationIndex) {
    if (order.empty()) return nullptr;
    return shopService.RewardItemsController().GetNextRewardItem(
        order[static_cast<size_t>(generationIndex) % order.size()]);
}

PowerMeterRewardsFactory::Reward PowerMeterRewardsFactory::GenerateTicketsRewardItem(const CashRangeRewardData& range) {
    return std::make_shared<TicketsRewardItem>(range.Generate());
}

}  // namespace Tambrel
