#include "kit_templates/results/ResultLoseScreenBase.h"

#include "engine/canvas/Button.h"
#include "framework/services/Services.h"
#include "kit/ads/IUiAdsController.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void ResultLoseScreenBase::Describe(Describer<ResultLoseScreenBase>& type) {
    type.Base<UiScreen>();
    ENGINE_FIELDS(ResultLoseScreenBase, continueButton);
}
ENGINE_REGISTER(ResultLoseScreenBase);

void ResultLoseScreenBase::ContinueButton_OnClick() {
    Services::GetRequiredService<IUiAdsController>().TryShowResultFailInterstitial(
        {this, &ResultLoseScreenBase::ResultLoseScreen_OnRewardedVideoShow});
}

}  // namespace Kit
