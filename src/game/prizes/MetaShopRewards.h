#pragma once
#include "engine/describe/Class.h"
#include "services/inventory/InventoryItem.h"

// Offers that a designer picks by hand. The stall as it is draws its own: see MetaShopRewardsFactory.
namespace Tambrel {

class ICurrencyService;
class IShopService;

class IMetaShopReward {
public:
    virtual ~IMetaShopReward() = default;

    virtual bool TryAward() = 0;
    virtual std::string GetRewardName() const = 0;  // in reports
};

class MetaShopInventoryItemReward final : public IMetaShopReward {
public:
    MetaShopInventoryItemReward(IShopService& shopService, Tambrel::InventoryItem item)
        : shopService(shopService), item(std::move(item)) {}

    const Tambrel::InventoryItem& InventoryItem() const { return item; }
    bool TryAward() override;  // and chooses it
    std::string GetRewardName() const override { return item.ToString(); }

private:
    IShopService& shopService;
    Tambrel::InventoryItem item;
};

class MetaShopTicketsReward final : public IMetaShopReward {
public:
    MetaShopTicketsReward(ICurrencyService& currencyService, int amount)
        : currencyService(currencyService), amount(amount) {}

    int Amount() const { return amount; }
    bool TryAward() override;
    std::string GetRewardName() const override;

private:
    ICurrencyService& currencyService;
    int amount;
};

ENGINE_ENUM(MetaShopRewardUnlockType, int, None = 0, Tickets, Ads)

// One thing and what it costs, as content has it.
struct MetaShopFixedReward {
    static void Describe(Engine::Describer<MetaShopFixedReward>& type);

    MetaShopRewardUnlockType UnlockType() const { return unlockType; }
    int GetUnlockPrice() const;  // an error unless it is sold for tickets
    std::unique_ptr<MetaShopInventoryItemReward> GenerateReward(IShopService& shopService) const;
    bool CanBeGiven(const IShopService& shopService) const;  // an error when the shop doesn't know it

    InventoryItemType inventoryItemType{};  // says which of the next four counts
    CannonSkinType cannonSkinType{};
    GrindableType grindableType{};
    GrinderSkinType grinderSkinType{};
    TargetType targetType{};
    MetaShopRewardUnlockType unlockType = MetaShopRewardUnlockType::None;
    int price = 0;

private:
    InventoryItem CreateInventoryItem() const;
};

}  // namespace Tambrel
