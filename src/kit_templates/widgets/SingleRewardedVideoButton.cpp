#include "kit_templates/widgets/SingleRewardedVideoButton.h"

#include "engine/canvas/Button.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

ENGINE_REGISTER(SingleRewardedVideoButton);

void SingleRewardedVideoButton::SetInteractable(bool isOn) { rewardButton->isInteractable = isOn; }

void SingleRewardedVideoButton::ResetButtonCondition() {
    ShowIdleLook();
    VideoButtonBase::ResetButtonCondition();
}

void SingleRewardedVideoButton::OnRewardedVideoShow(AdActionResultType result) {
    VideoButtonBase::OnRewardedVideoShow(result);
    OnSingleRewardedVideoButtonShow.Raise(result);
}

}  // namespace Kit
