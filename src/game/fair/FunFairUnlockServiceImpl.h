#pragma once
#include "services/fair/IFunFairServices.h"

#include <string>
#include <vector>

namespace Tambrel {

class FunFairData;
class ICurrencyService;
class IGameEventService;
class IPrefsService;

// The rides that the player has built, as the preferences have them.
class ItemsUnlockStorage {
public:
    explicit ItemsUnlockStorage(IPrefsService& prefs);

    std::vector<std::string> GetUnlockedVariantIds(const std::string& itemId) const;  // in the data's order
    void UnlockVariantId(const std::string& itemId, const std::string& variantId);
    static std::string GetPrefsKey(const std::string& itemId, const std::string& variantId);

private:
    IPrefsService& prefsService;
    const FunFairData& funFairData;
};

// The same for the islands that are open.
class LocationsUnlockStorage {
public:
    explicit LocationsUnlockStorage(IPrefsService& prefs) : prefsService(prefs) {}

    std::vector<std::string> GetUnlockedLocationIds() const;
    void UnlockLocation(const std::string& locationId);
    static std::string GetPrefsKey(const std::string& locationId);

private:
    IPrefsService& prefsService;
};

class FunFairUnlockServiceImpl final : public IFunFairUnlockService {
public:
    FunFairUnlockServiceImpl(IPrefsService& prefs, ICurrencyService& currency, IGameEventService& events);

    const ItemData* GetNextUnlockItemData() const override;
    int GetNextUnlockHammersPrice() const override;
    std::optional<std::string> GetUnlockedVariantId(const std::string& itemId) const override;
    void UnlockItem(const std::string& itemId, const std::string& variantId) override;
    bool IsLocationUnlocked(const std::string& locationId) const override;
    void UnlockLocation(const std::string& locationId) override;

private:
    const ItemData* FindNextItemDataToUnlock() const;

    ItemsUnlockStorage itemsUnlockStorage;
    LocationsUnlockStorage locationsUnlockStorage;
    ICurrencyService& currencyService;
    IGameEventService& gameEventService;
    const FunFairData& funFairData;
};

}  // namespace Tambrel
