#pragma once
#include "services/shop/IShopService.h"
#include "services/shop/RewardItemsController.h"

namespace Tambrel {

class ICurrencyService;
class IGameEventService;
class IInventoryService;
class IPlayerDataService;
class ITimeService;
class ShopData;

class ShopService final : public IShopService {
public:
    // Gives the player what everybody starts with.
    ShopService(IInventoryService& inventory, IPlayerDataService& player, ICurrencyService& currency,
                IGameEventService& events, ITimeService& time, IPrefsService& prefs);

    // Things of other worlds and things that can't be chosen have no place in the shop.
    static bool Sells(const InventoryItem& item);

    std::vector<ShopItem*> AllItems() const override { return sorted; }
    std::vector<ShopItem*> GetItems(InventoryItemType type) const override;
    std::vector<ShopItem*> GetUnlockedItems(InventoryItemType type) const override;
    int GetUnlockedCount(InventoryItemType type) const override;
    bool IsLocked(const InventoryItem& item) const override;
    bool IsItemSelectable(const ShopItem& item) const override;
    bool IsItemSelected(const ShopItem& item) const override;
    bool TrySelectItem(ShopItem& item) override;
    ShopItem* TryUnlockItem(const InventoryItem& item, bool select) override;
    ShopItem* TryUnlockRandomItem(InventoryItemType type, bool select) override;
    bool HasNewItems() const override;
    bool HasNewItems(InventoryItemType type) const override;
    std::vector<ShopItem*> GetItemsToHighlight() const override;
    void ResetNewItems() override;
    void ResetNewItems(InventoryItemType type) override;
    bool CanUnlockWithMoney(InventoryItemType type) const override;
    bool IsUnlockWithMoneyAvailable(InventoryItemType type) const override;
    std::vector<InventoryItemType> GetItemTypesUnlockWithMoneyAvailable() const override;
    Tambrel::RewardItemsController& RewardItemsController() override { return rewards; }

private:
    void AddItem(const InventoryItem& item);
    void Sort();

    IInventoryService& inventory;
    IPlayerDataService& player;
    ICurrencyService& currency;
    IGameEventService& events;
    ITimeService& time;
    const ShopData& data;
    Tambrel::RewardItemsController rewards;

    std::vector<std::unique_ptr<ShopItem>> items;  // in the order of the data
    std::vector<ShopItem*> sorted;
};

}  // namespace Tambrel
