#pragma once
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
    void SkipButton_OnClick();

private:
    Engine::Ref<Engine::Button> skipButton;  // set in the template; an offer may have none
};

}  // namespace Kit
