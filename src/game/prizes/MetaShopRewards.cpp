#include "game/prizes/MetaShopRewards.h"

#include "services/ads/AdPlacements.h"
#include "services/player/ICurrencyService.h"
#include "services/shop/IShopService.h"

using namespace Engine;

namespace Tambrel {

bool MetaShopInventoryItemReward::TryAward() { return shopService.TryUnlockItem(item, true) != nullptr; }

bool MetaShopTicketsReward::TryAward() {
    currencyService.EarnMoney(amount);
    return true;
}

std::string MetaShopTicketsReward::GetRewardName() const { return RewardedVideoRewards::GetWithTicketsCount(amount); }

void MetaShopFixedReward::Describe(Describer<MetaShopFixedReward>& type) {
    ENGINE_FIELDS(MetaShopFixedReward, inventoryItemType, cannonSkinType, grindableType, grinderSkinType, targetType,
                  unlockType, price);
}

int MetaShopFixedReward::GetUnlockPrice() const {
    if (unlockType != MetaShopRewardUnlockType::Tickets) throw InvalidOperation("This offer has no price.");
    return price;
}

std::unique_ptr<MetaShopInventoryItemReward> MetaShopFixedReward::GenerateReward(IShopService& shopService) const {
    return std::make_unique<MetaShopInventoryItemReward>(shopService, CreateInventoryItem());
}

bool MetaShopFixedReward::CanBeGiven(const IShopService& shopService) const {
    const InventoryItem item = CreateInventoryItem();
    for (const ShopItem* sold : shopService.AllItems()) {
        if (sold->InventoryItem == item) return !sold->IsUnlocked;
    }
    throw InvalidOperation("The shop has no " + item.ToString() + ".");
}

InventoryItem MetaShopFixedReward::CreateInventoryItem() const {
    switch (inventoryItemType) {
        case InventoryItemType::Cannon: return cannonSkinType;
        case InventoryItemType::Grindable: return grindableType;
        case InventoryItemType::Grinder: return grinderSkinType;
        case InventoryItemType::Target: return targetType;
        default: throw InvalidOperation("This offer is of no kind.");
    }
}

}  // namespace Tambrel
