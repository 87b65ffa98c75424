#pragma once
#include "engine/describe/Class.h"
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class TicketsRewardItem final : public IRewardItem {
public:
    static void Describe(Engine::Describer<TicketsRewardItem>& type);
    TicketsRewardItem() = default;
    explicit TicketsRewardItem(int amount) : rewardAmount(amount) {}

    int RewardAmount() const override { return rewardAmount; }
    std::shared_ptr<Engine::Picture> GetIcon() const override;
    std::optional<InventoryItem> CreateInventoryItem() const override { return std::nullopt; }
    std::string GetRewardName() const override;
    bool TryGive() const override;
    bool IsTicketsReward() const override { return true; }

private:
    int rewardAmount = 0;
};

}  // namespace Tambrel
