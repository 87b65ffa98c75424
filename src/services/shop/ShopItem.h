#pragma once
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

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

}  // namespace Tambrel
