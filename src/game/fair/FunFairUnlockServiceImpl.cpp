#include "game/fair/FunFairUnlockServiceImpl.h"

#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"

#include <algorithm>

namespace Tambrel {

FunFairUnlockServiceImpl::FunFairUnlockServiceImpl(IPrefsService& prefs, ICurrencyService& currency,
                                                   IGameEventService& events)
    : itemsUnlockStorage(prefs),
      locationsUnlockStorage(prefs),
      currencyService(currency),
      gameEventService(events),
      funFairData(DataHub::FunFair()) {}

const ItemData* FunFairUnlockServiceImpl::FindNextItemDataToUnlock() const {
    for (const ItemData& item : funFairData.itemsUnlockOrder) {
        if (itemsUnlockStorage.GetUnlockedVariantIds(item.id).empty()) return &item;
    }
    return nullptr;
}

const ItemData* FunFairUnlockServiceImpl::GetNextUnlockItemData() const {
    const ItemData* next = FindNextItemDataToUnlock();
    return next && currencyService.GetHammers() >= next->priceHammers ? next : nullptr;
}

int FunFairUnlockServiceImpl::GetNextUnlockHammersPrice() const {
    const ItemData* next = FindNextItemDataToUnlock();
    return next ? next->priceHammers : -1;
}

std::optional<std::string> FunFairUnlockServiceImpl::GetUnlockedVariantId(const std::string& itemId) const {
    const std::vector<std::string> ids = itemsUnlockStorage.GetUnlockedVariantIds(itemId);
    return ids.empty() ? std::nullopt : std::optional(ids.front());
}

void FunFairUnlockServiceImpl::UnlockItem(const std::string& itemId, const std::string& variantId) {
    itemsUnlockStorage.UnlockVariantId(itemId, variantId);
    gameEventService.FunFairEvents.ItemUnlocked.Raise({itemId, variantId});
}

bool FunFairUnlockServiceImpl::IsLocationUnlocked(const std::string& locationId) const {
    return std::ranges::count(funFairData.locationIdsUnlockedByDefault, locationId) > 0 ||
           std::ranges::count(locationsUnlockStorage.GetUnlockedLocationIds(), locationId) > 0;
}

void FunFairUnlockServiceImpl::UnlockLocation(const std::string& locationId) {
    locationsUnlockStorage.UnlockLocation(locationId);
}

}  // namespace Tambrel
