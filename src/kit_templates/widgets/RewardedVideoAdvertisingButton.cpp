#include "kit_templates/widgets/RewardedVideoAdvertisingButton.h"

using namespace Tambrel;

namespace Kit {

ENGINE_REGISTER(RewardedVideoAdvertisingButton);

void RewardedVideoAdvertisingButton::OnRewardedVideoShow(AdActionResultType result) {
    BaseRewardVideoButton::OnRewardedVideoShow(result);
    OnRewardedVideoButtonShow.Raise(result);
}

}  // namespace Kit
