#pragma once
#include <optional>
#include <string>
#include <vector>

namespace Kit::Builder {

class IBuilderService;
struct ItemData;

// The items that the player has built, as the preferences have them. Lists come in the data's order.
class ItemsUnlockStorage {
public:
    std::vector<std::string> GetUnlockedVariantIds(const std::string& itemId) const;
    void UnlockVariantId(const std::string& itemId, const std::string& variantId);
};

// The same for the locations that are open.
class LocationsUnlockStorage {
public:
    std::vector<std::string> GetUnlockedLocationIds() const;
    void UnlockLocation(const std::string& id);  // and it is no longer queued

    bool IsLocationQueued(const std::string& id) const;
    void QueueLocationUnlock(const std::string& id);
    void EnqueueLocationUnlock(const std::string& id);  // takes it out of the queue
};

// What of the park is open and built, and what comes next. Items are built strictly in the data's order.
class BuilderUnlockService {
public:
    explicit BuilderUnlockService(IBuilderService& builder) : builder(builder) {}

    bool IsLocationUnlocked(const std::string& locationId) const;
    void UnlockLocation(const std::string& locationId) { locationsUnlockStorage.UnlockLocation(locationId); }

    // A game queues a location to have the next visit open it. Enqueue takes it out of the queue again.
    bool IsLocationQueued(const std::string& id) const { return locationsUnlockStorage.IsLocationQueued(id); }
    void QueueLocationUnlock(const std::string& id) { locationsUnlockStorage.QueueLocationUnlock(id); }
    void EnqueueLocationUnlock(const std::string& id) { locationsUnlockStorage.EnqueueLocationUnlock(id); }

    const ItemData* GetNextUnlockItemData() const;  // null until the player can pay for it
    int GetNextUnlockPrice() const;                 // -1 when all is built

    std::optional<std::string> GetUnlockedVariantId(const std::string& itemId) const;
    void UnlockItem(const std::string& itemId, const std::string& variantId);  // whoever calls has charged for it

private:
    const ItemData* FirstUnbuiltItem() const;

    IBuilderService& builder;
    ItemsUnlockStorage itemsUnlockStorage;
    LocationsUnlockStorage locationsUnlockStorage;
};

}  // namespace Kit::Builder
