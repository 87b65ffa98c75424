#pragma once
#include "engine/describe/Class.h"
#include "engine/resources/Asset.h"
#include "services/data/rewards/IRewardItem.h"
#include "services/inventory/InventoryItem.h"

#include <vector>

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

// What a designer may make a reward of: nothing from the bonus worlds, and nothing that everybody starts with.
namespace RewardItemTypesPicker {

std::vector<CannonSkinType> GetCannonSkinTypes();
std::vector<GrindableType> GetGrindableTypes();
std::vector<GrinderSkinType> GetGrinderSkinTypes();
std::vector<TargetType> GetTargetTypes();

}  // namespace RewardItemTypesPicker

// A thing for the inventory: unlocked in the shop and chosen at once. The shop's data has a file for each, under
// content/Data/Shop/RewardItems.
class InventoryRewardItemAsset : public Engine::DataAsset, public IRewardItem {
public:
    static void Describe(Engine::Describer<InventoryRewardItemAsset>& type) { type.Base<DataAsset>(); }

    int RewardAmount() const override { return 1; }
    std::shared_ptr<Engine::Picture> GetIcon() const override;
    std::string GetRewardName() const override;
    bool TryGive() const override;
};

class CannonSkinRewardItemAsset final : public InventoryRewardItemAsset {
public:
    static void Describe(Engine::Describer<CannonSkinRewardItemAsset>& type);
    static std::vector<CannonSkinType> GetCannonSkinTypes() { return RewardItemTypesPicker::GetCannonSkinTypes(); }

    std::optional<InventoryItem> CreateInventoryItem() const override { return skinType; }

    CannonSkinType skinType = CannonSkinType::None;
};

class GrindableSkinRewardItemAsset final : public InventoryRewardItemAsset {
public:
    static void Describe(Engine::Describer<GrindableSkinRewardItemAsset>& type);
    static std::vector<GrindableType> GetGrindableTypes() { return RewardItemTypesPicker::GetGrindableTypes(); }

    std::optional<InventoryItem> CreateInventoryItem() const override { return grindableType; }

    GrindableType grindableType = GrindableType::None;
};

class GrinderSkinRewardItemAsset final : public InventoryRewardItemAsset {
public:
    static void Describe(Engine::Describer<GrinderSkinRewardItemAsset>& type);
    static std::vector<GrinderSkinType> GetGrinderSkinTypes() { return RewardItemTypesPicker::GetGrinderSkinTypes(); }

    std::optional<InventoryItem> CreateInventoryItem() const override { return skinType; }

    GrinderSkinType skinType = GrinderSkinType::None;
};

class TargetRewardItemAsset final : public InventoryRewardItemAsset {
public:
    static void Describe(Engine::Describer<TargetRewardItemAsset>& type);
    static std::vector<TargetType> GetTargetTypes() { return RewardItemTypesPicker::GetTargetTypes(); }

    std::optional<InventoryItem> CreateInventoryItem() const override { return targetType; }

    TargetType targetType = TargetType::None;
};

}  // namespace Tambrel
