#include "ui/framework/buttons/CancellableRewardVideoButton.h"

#include "engine/canvas/Button.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CancellableRewardVideoButton);

void CancellableRewardVideoButton::ResetButtonCondition() {
    BaseRewardVideoButton::ResetButtonCondition();
    videoImageComponent->SetActive(true);
    counter->Owner().SetActive(true);
    advertisingLoaderComponent->SetActive(false);
}

void CancellableRewardVideoButton::SetEnabled(bool enable) { rewardButton->SetEnabled(enable); }

void CancellableRewardVideoButton::OnRewardedVideoShow(AdActionResultType result) {
    BaseRewardVideoButton::OnRewardedVideoShow(result);
    OnRewardedVideoButtonShow.Raise(*this, result);
}

}  // namespace Tambrel
