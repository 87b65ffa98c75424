#pragma once
#include "engine/core/Subscriptions.h"
#include "kit_templates/widgets/SingleRewardedVideoButton.h"

namespace Kit {

// The offer of a video, with a button to decline it.
class BaseRewardVideoButton : public SingleRewardedVideoButton {
public:
    static void Describe(Engine::Describer<BaseRewardVideoButton>& type);

    void SetInteractable(bool isOn) override;

    Engine::Event<> OnSkipButtonClick;

protected:
    void OnEnable() override;
    void OnDisable() override;
    void SkipButton_OnClick();

    Engine::Subscriptions clicks;  // a subclass adds those of its own buttons; all end when it is disabled

private:
    Engine::Ref<Engine::Button> skipButton;  // set in the template; an offer may have none
};

}  // namespace Kit
