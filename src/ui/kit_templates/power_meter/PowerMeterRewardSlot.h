#pragma once
#include "attractions/prizes/PowerMeterSlotBase.h"
#include "ui/kit_templates/power_meter/PowerMeterReward.h"

namespace Engine {
class SpriteRenderer;
}

namespace Kit {

// One reward on the strength machine: its picture, and for money how much.
class PowerMeterRewardSlot : public PowerMeterSlotBase {
public:
    static void Describe(Engine::Describer<PowerMeterRewardSlot>& type);

    virtual void Initialize(const PowerMeterReward& currentRewardItem);
    const PowerMeterReward& RewardItem() const { return rewardItem; }

private:
    Engine::Ref<Engine::SpriteRenderer> image;  // set in the template
    PowerMeterReward rewardItem;
};

}  // namespace Kit
