#pragma once
#include "attractions/prizes/PowerMeterSlotBase.h"

namespace Engine {
class SpriteRenderer;
}

namespace Tambrel {

class IRewardItem;

// One prize on the strength machine. It shows tickets until it is given a thing.
class PowerMeterRewardSlot final : public Kit::PowerMeterSlotBase {
public:
    static void Describe(Engine::Describer<PowerMeterRewardSlot>& type);

    void Initialize(std::shared_ptr<const IRewardItem> item);

    const std::shared_ptr<const IRewardItem>& RewardItem() const { return rewardItem; }

private:
    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;  // set in the template

    std::shared_ptr<const IRewardItem> rewardItem;
};

}  // namespace Tambrel
