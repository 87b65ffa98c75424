#pragma once
#include <memory>
#include <optional>
#include <string>

namespace Engine {
class Picture;
}

namespace Tambrel {

class InventoryItem;

// Something that a chest, the wheel of fortune or a bonus screen can give.
class IRewardItem {
public:
    virtual ~IRewardItem() = default;

    virtual int RewardAmount() const = 0;
    virtual std::shared_ptr<Engine::Picture> GetIcon() const = 0;
    virtual std::optional<InventoryItem> CreateInventoryItem() const = 0;  // nothing for tickets
    virtual std::string GetRewardName() const = 0;                         // in reports
    virtual bool TryGive() const = 0;

    // Tickets are counted, everything else is shown.
    virtual bool IsTicketsReward() const { return false; }
};

}  // namespace Tambrel
