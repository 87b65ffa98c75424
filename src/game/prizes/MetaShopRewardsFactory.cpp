#include "game/prizes/MetaShopRewardsFactory.h"

#include "services/data/DataHub.h"
#include "services/data/MetaShopData.h"
#include "services/data/rewards/RewardItems.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

int MetaShopRewardsFactory::GenerationIndex() const { return prefsService.GetCount(PrefsKeys::ShopGenerationIndex); }

void MetaShopRewardsFactory::SetGenerationIndex(int index) {
    prefsService.SetInt(PrefsKeys::ShopGenerationIndex, index);
}

std::vector<MetaShopRewardsFactory::SlotInfo> MetaShopRewardsFactory::GenerateSlots(int slotsCount) {
    const MetaShopData& data = DataHub::MetaShop();
    std::vector<SlotInfo> slots(static_cast<size_t>(std::max(slotsCount, 0)));
    std::vector<InventoryItem> generated;
    for (int index = slotsCount - 1; index >= 0; --index) {
        SlotInfo& slot = slots[static_cast<size_t>(index)];
        const CashRangeRewardData& prices = data.GetCashRangeRewardData(index);
        const bool isLast = index == slotsCount - 1;
        if (isLast) slot.rewardItem = GenerateFirstRewardItem(generated);
        else if (!generated.empty()) slot.rewardItem = GenerateRewardItem(generated.front().ItemType(), generated);

        if (!slot.rewardItem) {
            slot.rewardItem = std::make_shared<TicketsRewardItem>(data.GetTicketsRangeRewardData(index).Generate());
        } else if (!isLast) {
            slot.price = prices.Generate();
            if (slot.IsAds()) slot.price = prices.Generate();  // one more chance to cost something
        }
    }
    return slots;
}

// All other things of this visit are of the same kind as this one.
std::shared_ptr<const IRewardItem> MetaShopRewardsFactory::GenerateFirstRewardItem(
    std::vector<InventoryItem>& generatedItems) {
    const std::vector<InventoryItemType>& order = DataHub::MetaShop().itemTypesOrder;
    if (order.empty()) throw ArgumentOutOfRange("itemTypesOrder");
    const auto start = static_cast<size_t>(GenerationIndex());
    for (size_t tried = 0; tried < order.size(); ++tried) {
        const size_t position = (start + tried) % order.size();
        if (auto reward = GenerateRewardItem(order[position], generatedItems)) {
            SetGenerationIndex(static_cast<int>(position) + 1);
            return reward;
        }
    }
    return nullptr;
}

std::shared_ptr<const IRewardItem> MetaShopRewardsFactory::GenerateRewardItem(
    InventoryItemType itemType, std::vector<InventoryItem>& generatedItems) {
    auto reward = shopService.RewardItemsController().GetNextRewardItem(itemType);
    if (!reward) return nullptr;
    const InventoryItem item = reward->CreateInventoryItem().value();
    if (std::ranges::count(generatedItems, item)) return nullptr;
    generatedItems.push_back(item);
    return reward;
}

}  // namespace Tambrel
