#include "game/fair/FunFairUnlockServiceImpl.h"

#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <algorithm>

namespace Tambrel {

ItemsUnlockStorage::ItemsUnlockStorage(IPrefsService& prefs) : prefsService(prefs), funFairData(DataHub::FunFair()) {}

std::vector<std::string> ItemsUnlockStorage::GetUnlockedVariantIds(const std::string& itemId) const {
    std::vector<std::string> ids;
    for (const ItemVariant& variant : funFairData.GetItemData(itemId).variants) {
        if (prefsService.GetBool(GetPrefsKey(itemId, variant.variantId), false)) ids.push_back(variant.variantId);
    }
    return ids;
}

void ItemsUnlockStorage::UnlockVariantId(const std::string& itemId, const std::string& variantId) {
    prefsService.SetBool(GetPrefsKey(itemId, variantId), true);
}

std::string ItemsUnlockStorage::GetPrefsKey(const std::string& itemId, const std::string& variantId) {
    return PrefsKeys::FunFair::ItemUnlockedPrefix + "_" + itemId + "_" + variantId;
}

std::vector<std::string> LocationsUnlockStorage::GetUnlockedLocationIds() const {
    std::vector<std::string> ids = DataHub::FunFair().AllLocationIds();
    std::erase_if(ids, [this](const std::string& id) { return !prefsService.GetBool(GetPrefsKey(id), false); });
    return ids;
}

void LocationsUnlockStorage::UnlockLocation(const std::string& locationId) {
    prefsService.SetBool(GetPrefsKey(locationId), true);
}

std::string LocationsUnlockStorage::GetPrefsKey(const std::string& locationId) {
    return PrefsKeys::FunFair::LocationUnlockedPrefix + "_" + locationId;
}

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
