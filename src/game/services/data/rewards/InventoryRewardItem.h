#pragma once
#include "game/services/data/rewards/IRewardItem.h"
#include "game/services/inventory/InventoryItem.h"

namespace Tambrel {

// A thing for the inventory: unlocked in the shop and chosen at once.
class InventoryRewardItem final : public IRewardItem {
public:
    explicit InventoryRewardItem(const InventoryItem& item) : item(item) {}

    int RewardAmount() const override { return 1; }
    std::shared_ptr<Engine::Picture> GetIcon() const override;
    std::optional<InventoryItem> CreateInventoryItem() const override { return item; }
    std::string GetRewardName() const override { return item.ToText(); }
    bool TryGive() const override;

private:
    InventoryItem item;
};

}  // namespace Tambrel
