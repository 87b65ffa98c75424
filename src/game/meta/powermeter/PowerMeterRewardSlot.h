#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Skeleton;
class SpriteRenderer;
class WorldLabel;
}  // namespace Engine

namespace Tambrel {

class IRewardItem;

// One prize on the strength machine. It shows tickets until it is given a thing.
class PowerMeterRewardSlot final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterRewardSlot>& type);

    void Initialize(std::shared_ptr<const IRewardItem> item);
    void SetAttachmentEnabled(bool enabled);  // what the number of tickets is written on

    const std::shared_ptr<const IRewardItem>& RewardItem() const { return rewardItem; }

private:
    // Set in the template
    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;
    Engine::Ref<Engine::WorldLabel> rewardText;
    Engine::Ref<Engine::Skeleton> powerMeterAnimator;
    std::string textSlotName, textAttachmentName;

    std::shared_ptr<const IRewardItem> rewardItem;
};

}  // namespace Tambrel
