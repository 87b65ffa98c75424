#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Skeleton;
class WorldLabel;
}  // namespace Engine

namespace Kit {

// The number below a prize of a strength machine. A subclass has the prize and its picture.
class PowerMeterSlotBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterSlotBase>& type);

    virtual void SetAttachmentEnabled(bool enabled);  // what the number is written on

protected:
    void ShowAmount(int amount);
    void HideAmount();

private:
    // Set in the template
    Engine::Ref<Engine::WorldLabel> rewardText;
    Engine::Ref<Engine::Skeleton> powerMeterAnimator;
    std::string textSlotName, textAttachmentName;
};

}  // namespace Kit
