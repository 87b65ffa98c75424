#pragma once
#include "ui/framework/buttons/SingleRewardedVideoButton.h"

namespace Tambrel {

class NoThanksButton;

// The offer of a video, with a button to decline it.
class BaseRewardVideoButton : public SingleRewardedVideoButton {
public:
    static void Describe(Engine::Describer<BaseRewardVideoButton>& type);

    Engine::Event<> OnSkipButtonClick;

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    void SkipButton_OnClick();

    Engine::Ref<NoThanksButton> skipButton;  // set in the template; an offer may have none
};

}  // namespace Tambrel
