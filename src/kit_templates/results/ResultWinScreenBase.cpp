#include "kit_templates/results/ResultWinScreenBase.h"

#include "engine/canvas/Button.h"
#include "framework/services/Services.h"
#include "kit/ads/IUiAdsController.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void ResultWinScreenBase::Describe(Describer<ResultWinScreenBase>& type) {
    type.Base<UiScreen>();
    ENGINE_FIELDS(ResultWinScreenBase, continueButton, secondaryContinueButton, freeRewardButton);
}
ENGINE_REGISTER(ResultWinScreenBase);

void ResultWinScreenBase::OnEnable() {
    OnClick(continueButton, {this, &ResultWinScreenBase::ContinueButton_OnClick});
    OnClick(secondaryContinueButton, {this, &ResultWinScreenBase::SecondaryContinueButton_OnClick});
    OnClick(freeRewardButton, {this, &ResultWinScreenBase::FreeRewardButton_OnClick});
}

void ResultWinScreenBase::ContinueButton_OnClick() {
    Services::GetRequiredService<IUiAdsController>().TryShowResultRewardVideo(
        {this, &ResultWinScreenBase::ResultWinScreen_OnRewardedVideoShow});
}

void ResultWinScreenBase::SecondaryContinueButton_OnClick() {
    Services::GetRequiredService<IUiAdsController>().TryShowResultWinInterstitial(
        {this, &ResultWinScreenBase::ResultWinScreen_OnInterstitialShow});
}

}  // namespace Kit
