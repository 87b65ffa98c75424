#pragma once
#include "kit_templates/widgets/RewardedVideoButton.h"

namespace Kit {

// An offer with a button of its own to go on with at levels where there is nothing to decline.
class CompositeRewardedVideoButton : public RewardedVideoButton {
public:
    static void Describe(Engine::Describer<CompositeRewardedVideoButton>& type);

    void SetInteractable(bool isOn) override;
    void ResetButtonCondition() override;

protected:
    void OnEnable() override;

private:
    // Set in the template
    Engine::Ref<Engine::Button> compositeSkipButton;
    Engine::Ref<Engine::SceneObject> compositeSkipButtonComponent;  // may be left out
};

}  // namespace Kit
