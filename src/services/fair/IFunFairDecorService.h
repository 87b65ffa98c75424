#pragma once
#include <string>
#include <vector>

namespace Kit {
class DecorItem;
}

namespace Tambrel {

class DecorObject;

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

}  // namespace Tambrel
