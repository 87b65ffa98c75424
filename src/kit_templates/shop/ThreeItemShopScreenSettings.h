#pragma once
#include "engine/core/Event.h"
#include "kit_templates/flow/IAdvertisedScreenSettings.h"
#include "kit_templates/shop/ThreeItemShopRewardInfo.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

namespace Kit {

// The shop's offers, and its way to the player's money.
class IThreeItemShopScreenSettings : public IAdvertisedScreenSettings {
public:
    virtual Engine::Transform* Root() const = 0;  // where the stall stands in the world
    virtual int GetMoney() const = 0;
    virtual void AddMoney(int amount) = 0;                           // or takes it
    virtual void OnOpen(const ThreeItemShopRewardInfo& reward) = 0;  // money is added by the shop, not here
    virtual std::vector<ThreeItemShopRewardInfo> GetRewards() = 0;   // at least one for each slot
    virtual void OnClose() = 0;
};

class ThreeItemShopScreenSettings final : public IThreeItemShopScreenSettings {
public:
    std::string Placement() const override { return RewardedVideoPlacements::ThreeItemShop; }
    Engine::Transform* Root() const override { return root.Get(); }
    int GetMoney() const override { return getMoney ? getMoney() : 0; }
    void AddMoney(int amount) override { addMoney(amount); }
    void OnOpen(const ThreeItemShopRewardInfo& reward) override { onOpen(reward); }
    std::vector<ThreeItemShopRewardInfo> GetRewards() override {
        return getRewards ? getRewards() : std::vector<ThreeItemShopRewardInfo>();
    }
    void OnClose() override { onClose(); }

    Engine::Ref<Engine::Transform> root;
    std::function<int()> getMoney;
    Engine::Delegate<int> addMoney;
    Engine::Delegate<const ThreeItemShopRewardInfo&> onOpen;
    std::function<std::vector<ThreeItemShopRewardInfo>()> getRewards;
    Engine::Delegate<> onClose;
};

}  // namespace Kit
