#pragma once
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

#include <memory>
#include <vector>

namespace Tambrel {

class IPrefsService;
class IShopService;

// A stretch of the player's stars at whose end an item is won.
struct UnlockItemProgress {
    std::shared_ptr<const IRewardItem> rewardItem;
    int startStarsCount = 0, endStarsCount = 0;
};

// Decides which item the player wins next. Each kind has a list in the shop's data that is walked in a circle; what the
// player owns is passed over.
class RewardItemsController {
public:
    RewardItemsController(IPrefsService& prefs, IShopService& shop) : prefs(prefs), shop(shop) {}

    // Null when the player owns them all. One that was offered and not taken comes again after the others.
    std::shared_ptr<const IRewardItem> GetNextRewardItem(InventoryItemType type);
    int GetLockedCount(InventoryItemType type) const;
    bool HasLocked(const std::vector<InventoryItemType>& types) const;  // of any of them

private:
    IPrefsService& prefs;
    IShopService& shop;
};

}  // namespace Tambrel
