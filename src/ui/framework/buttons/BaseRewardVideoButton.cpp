#include "ui/framework/buttons/BaseRewardVideoButton.h"

#include "ui/framework/buttons/NoThanksButton.h"

using namespace Engine;

namespace Tambrel {

void BaseRewardVideoButton::Describe(Describer<BaseRewardVideoButton>& type) {
    type.Base<SingleRewardedVideoButton>();
    ENGINE_FIELDS(BaseRewardVideoButton, skipButton);
}
ENGINE_REGISTER(BaseRewardVideoButton);

void BaseRewardVideoButton::OnEnable() {
    SingleRewardedVideoButton::OnEnable();
    if (!skipButton) return;
    skipButton->AddListener({this, &BaseRewardVideoButton::SkipButton_OnClick});
    skipButton->SetVisible(true);
}

void BaseRewardVideoButton::OnDisable() {
    SingleRewardedVideoButton::OnDisable();
    if (!skipButton) return;
    skipButton->RemoveListener({this, &BaseRewardVideoButton::SkipButton_OnClick});
    skipButton->SetVisible(false);
}

void BaseRewardVideoButton::SkipButton_OnClick() {
    OnSkipButtonClick.Raise();
    ResetButtonCondition();
}

}  // namespace Tambrel
