#include "ui/framework/buttons/CancellableRewardVideoButton.h"

#include "engine/canvas/Button.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CancellableRewardVideoButton);

void CancellableRewardVideoButton::ResetButtonCondition() {
    BaseRewardVideoButton::ResetButtonCondition();
    ShowIdleLook();
}

void CancellableRewardVideoButton::SetEnabled(bool enable) { rewardButton->SetEnabled(enable); }

void CancellableRewardVideoButton::OnRewardedVideoShow(AdActionResultType result) {
    BaseRewardVideoButton::OnRewardedVideoShow(result);
    OnRewardedVideoButtonShow.Raise(*this, result);
}

}  // namespace Tambrel
