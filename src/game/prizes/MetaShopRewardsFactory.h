#pragma once
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

namespace Tambrel {

class ICurrencyService;
class IPrefsService;
class IShopService;

// Decides what the stall offers: things of one kind a visit, the kinds in turn. The last slot's is had for a video, the
// others' for a price; a slot for which nothing is left offers tickets for a video.
class MetaShopRewardsFactory {
public:
    struct SlotInfo {
        std::shared_ptr<const IRewardItem> rewardItem;
        int price = 0;

        bool IsAds() const { return price <= 0; }
    };

    MetaShopRewardsFactory(IPrefsService& prefsService, IShopService& shopService, ICurrencyService&)
        : prefsService(prefsService), shopService(shopService) {}

    std::vector<SlotInfo> GenerateSlots(int slotsCount);  // three at most; this counts as a visit

    int GenerationIndex() const;  // where in the order of kinds the next visit starts
    void SetGenerationIndex(int index);

private:
    // Null when there is none that isn't on offer already.
    std::shared_ptr<const IRewardItem> GenerateRewardItem(InventoryItemType itemType,
                                                          std::vector<InventoryItem>& generatedItems);
    std::shared_ptr<const IRewardItem> GenerateFirstRewardItem(std::vector<InventoryItem>& generatedItems);

    IPrefsService& prefsService;
    IShopService& shopService;
};

}  // namespace Tambrel
