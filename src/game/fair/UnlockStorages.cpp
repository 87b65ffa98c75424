#include "game/fair/UnlockStorages.h"

#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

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

}  // namespace Tambrel
