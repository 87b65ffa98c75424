#pragma once
#include <optional>
#include <string>
#include <vector>

namespace Kit {
class DecorItem;
}

namespace Tambrel {

class DecorObject;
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

// Remembers the small decorations of the fun fair.
class IFunFairDecorService {
public:
    virtual ~IFunFairDecorService() = default;

    virtual std::vector<DecorObject*> DecorObjects() const = 0;  // none until the fair has been made
    virtual void StartListeningSubscriptionRequests() = 0;
    virtual void SetObjects(const std::vector<DecorObject*>& objects) = 0;  // adds those that it doesn't know

    virtual bool IsItemCompleted(const std::string& locationId, const Kit::DecorItem& item) const = 0;
    virtual void UnlockItem(const std::string& locationId, const Kit::DecorItem& item) = 0;
    virtual bool IsNewObjects() const = 0;  // since the player was there last
};

// The fun fair as the player sees it.
class IFunFairVisualService {
public:
    virtual ~IFunFairVisualService() = default;

    // Shows what became available, if there is anything. `FunFairEvents::NewUnlockShowFinished` tells when that is
    // over.
    virtual bool TryShowUnlock() = 0;
    virtual void StartFreeLook() = 0;
    virtual void HideFunFair() = 0;
};

}  // namespace Tambrel
