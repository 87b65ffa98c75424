#pragma once
#include <string>
#include <vector>

namespace Tambrel {

class DecorItem;
class DecorObject;

// Remembers the small decorations of the fun fair.
class IFunFairDecorService {
public:
    virtual ~IFunFairDecorService() = default;

    virtual const std::vector<DecorObject*>& DecorObjects() const = 0;
    virtual void StartListeningSubscriptionRequests() = 0;
    virtual void SetObjects(const std::vector<DecorObject*>& objects) = 0;

    virtual bool IsItemCompleted(const std::string& locationId, const DecorItem& item) const = 0;
    virtual void UnlockItem(const std::string& locationId, const DecorItem& item) = 0;
    virtual bool IsNewObjects() const = 0;  // since the player was there last
};

}  // namespace Tambrel
