#pragma once
#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"
#include "kit_templates/flow/IAdvertisedScreenSettings.h"
#include "kit_templates/power_meter/PowerMeterReward.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

namespace Kit {

// The strength machine's rewards, and how the game hears of them.
class IPowerMeterSettings : public IAdvertisedScreenSettings {
public:
    virtual const std::vector<PowerMeterReward>& Rewards() const = 0;  // three, the lowest first
    // The template that presents a slot's prize, or none.
    virtual Engine::Ref<const Engine::SceneObject> GetRewardObject(int slotIndex) const = 0;
    virtual void OnScreenHide() = 0;
    virtual void OnRewardGet(const PowerMeterReward& reward) = 0;
    virtual int GetMoney() const = 0;
};

class PowerMeterSettings final : public IPowerMeterSettings {
public:
    std::string Placement() const override { return RewardedVideoPlacements::PowerMeter; }
    const std::vector<PowerMeterReward>& Rewards() const override { return rewards; }
    Engine::Ref<const Engine::SceneObject> GetRewardObject(int slotIndex) const override {
        return getRewardObject ? getRewardObject(slotIndex) : nullptr;
    }
    void OnScreenHide() override { onScreenHide(); }
    void OnRewardGet(const PowerMeterReward& reward) override { onRewardGet(reward); }
    int GetMoney() const override { return getMoney ? getMoney() : 0; }

    std::vector<PowerMeterReward> rewards;
    std::function<Engine::Ref<const Engine::SceneObject>(int)> getRewardObject;
    Engine::Delegate<> onScreenHide;
    Engine::Delegate<const PowerMeterReward&> onRewardGet;
    std::function<int()> getMoney;
};

}  // namespace Kit
