#pragma once
#include "game/fair/UnlockStorages.h"
#include "services/fair/IFunFairUnlockService.h"

namespace Tambrel {

class ICurrencyService;
class IGameEventService;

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
