#pragma once
#include <string>
#include <vector>

// What of the park is the player's, as the preferences have it. Lists come in the data's order.
namespace Kit::Builder {

class ItemsUnlockStorage {
public:
    std::vector<std::string> GetUnlockedVariantIds(const std::string& itemId) const;
    void UnlockVariantId(const std::string& itemId, const std::string& variantId);
};

class LocationsUnlockStorage {
public:
    std::vector<std::string> GetUnlockedLocationIds() const;
    void UnlockLocation(const std::string& id);  // and it is no longer queued

    bool IsLocationQueued(const std::string& id) const;
    void QueueLocationUnlock(const std::string& id);
    void EnqueueLocationUnlock(const std::string& id);  // takes it out of the queue
};

}  // namespace Kit::Builder
