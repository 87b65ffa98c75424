#pragma once
#include <optional>
#include <string>

namespace Tambrel {

struct ItemData;

// What of the fun fair is built, and what comes next. Rides are built in a fixed order for hammers.
class IFunFairUnlockService {
public:
    virtual ~IFunFairUnlockService() = default;

    virtual const ItemData* GetNextUnlockItemData() const = 0;  // null until the player can pay for it
    virtual int GetNextUnlockHammersPrice() const = 0;          // -1 when all is built

    virtual std::optional<std::string> GetUnlockedVariantId(const std::string& itemId) const = 0;
    virtual void UnlockItem(const std::string& itemId, const std::string& variantId) = 0;  // whoever calls has paid

    virtual bool IsLocationUnlocked(const std::string& locationId) const = 0;
    virtual void UnlockLocation(const std::string& locationId) = 0;
};

}  // namespace Tambrel
