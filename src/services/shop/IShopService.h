#pragma once
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class RewardItemsController;

// An item of the shop, with what the player has done about it.
struct ShopItem {
    Tambrel::InventoryItem InventoryItem;
    bool IsUnlocked = false;
    bool IsNew = false;    // since the player last looked; forgotten when the game closes
    float UnlockedAt = 0;  // game time, 0 before this start

    // The shop hides what it is.
    bool IsUnknown() const { return !IsUnlocked; }
    std::string ToString() const;  // "Cannon_Star Unlocked: True New: False"
};

// Everything that the player can own, what of it is unlocked, and what is chosen.
// The items stay where they are for the whole run, so callers may keep them.
class IShopService {
public:
    virtual ~IShopService() = default;

    // First the two that everybody loves, then the unlocked ones, then the others: the order at the time of the call.
    virtual std::vector<ShopItem*> AllItems() const = 0;
    virtual std::vector<ShopItem*> GetItems(InventoryItemType type) const = 0;
    virtual std::vector<ShopItem*> GetUnlockedItems(InventoryItemType type) const = 0;
    virtual int GetUnlockedCount(InventoryItemType type) const = 0;
    virtual bool IsLocked(const InventoryItem& item) const = 0;  // false also for what the shop doesn't sell

    // Targets come by themselves; everything else is chosen.
    virtual bool IsItemSelectable(const ShopItem& item) const = 0;
    virtual bool IsItemSelected(const ShopItem& item) const = 0;
    virtual bool TrySelectItem(ShopItem& item) = 0;

    // The unlocked item; null when the player has it already or the shop doesn't know it.
    virtual ShopItem* TryUnlockItem(const InventoryItem& item, bool select) = 0;
    // The next one that the player doesn't have; null when there is none left.
    virtual ShopItem* TryUnlockRandomItem(InventoryItemType type, bool select) = 0;

    virtual bool HasNewItems() const = 0;
    virtual bool HasNewItems(InventoryItemType type) const = 0;
    virtual std::vector<ShopItem*> GetItemsToHighlight() const = 0;  // the new ones, the latest first
    virtual void ResetNewItems() = 0;
    virtual void ResetNewItems(InventoryItemType type) = 0;

    // Whether money can buy this kind at all, and whether the player can buy one now.
    virtual bool CanUnlockWithMoney(InventoryItemType type) const = 0;
    virtual bool IsUnlockWithMoneyAvailable(InventoryItemType type) const = 0;
    virtual std::vector<InventoryItemType> GetItemTypesUnlockWithMoneyAvailable() const = 0;

    virtual Tambrel::RewardItemsController& RewardItemsController() = 0;
};

}  // namespace Tambrel
