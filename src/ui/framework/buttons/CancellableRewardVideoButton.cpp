#include "ui/framework/buttons/CancellableRewardVideoButton.h"

#include "engine/canvas/Button.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "framework/services/Services.h"
#include "ui/framework/buttons/NoThanksButton.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

void CancellableRewardVideoButton::Describe(Describer<CancellableRewardVideoButton>& type) {
    type.Base<Component>();
    type.Field("rewardButton", &CancellableRewardVideoButton::rewardButton);
    type.Field("videoImageComponent", &CancellableRewardVideoButton::videoImageComponent);
    type.Field("advertisingLoaderComponent", &CancellableRewardVideoButton::advertisingLoaderComponent);
    type.Field("counter", &CancellableRewardVideoButton::counter);
    type.Field("skipButton", &CancellableRewardVideoButton::skipButton);
}
ENGINE_REGISTER(CancellableRewardVideoButton);

void CancellableRewardVideoButton::Initialize(std::string newPlacement) {
    placement = std::move(newPlacement);
    ResetButtonCondition();
}

void CancellableRewardVideoButton::OnEnable() {
    clicks.Add(rewardButton->Clicked, {this, &CancellableRewardVideoButton::PerformClick});
    if (!skipButton) return;
    clicks.Add(skipButton->Clicked(), {this, &CancellableRewardVideoButton::SkipButton_OnClick});
    skipButton->SetVisible(true);
}

void CancellableRewardVideoButton::OnDisable() {
    clicks.End();
    if (skipButton) skipButton->SetVisible(false);
}

void CancellableRewardVideoButton::ResetButtonCondition() {
    isWaiting = false;
    remainingTime = waitingSeconds;
    shownSeconds = 9;
    videoImageComponent->SetActive(true);
    advertisingLoaderComponent->SetActive(false);
}

void CancellableRewardVideoButton::PerformClick() {
    if (!Services::AdvertisingManager()) return;
    isWaiting = false;
    ShowVideo();
}

void CancellableRewardVideoButton::ShowVideo() {
    Services::AdvertisingManager()->TryShowAdByModule(AdModule::RewardedVideo, placement,
                                                      {this, &CancellableRewardVideoButton::OnRewardedVideoShow});
}

void CancellableRewardVideoButton::OnRewardedVideoShow(AdActionResultType result) {
    if (result == AdActionResultType::Error || result == AdActionResultType::NotAvailable) StartWaiting();
    else ResetButtonCondition();
    OnRewardedVideoButtonShow.Raise(*this, result);
}

void CancellableRewardVideoButton::SkipButton_OnClick() {
    OnSkipButtonClick.Raise();
    ResetButtonCondition();
}

void CancellableRewardVideoButton::StopRewardRequest() { isWaiting = false; }
void CancellableRewardVideoButton::SetEnabled(bool enabled) { rewardButton->SetEnabled(enabled); }

void CancellableRewardVideoButton::StartWaiting() {
    isWaiting = true;
    videoImageComponent->SetActive(false);
    advertisingLoaderComponent->SetActive(true);
    ShowCounter(shownSeconds);
}

void CancellableRewardVideoButton::ShowCounter(int seconds) {
    shownSeconds = seconds;
    counter->Owner().SetActive(seconds >= 0);
    if (seconds >= 0) counter->SetText(std::to_string(seconds));
}

void CancellableRewardVideoButton::OnUpdate() {
    if (!isWaiting) return;
    IAdvertisingManager* ads = Services::AdvertisingManager();
    if (ads && ads->IsAdModuleByPlacementAvailable(AdModule::RewardedVideo, placement)) {
        isWaiting = false;
        ShowVideo();
    }
    const int left = static_cast<int>(std::floor(remainingTime));
    if (left < shownSeconds) ShowCounter(left);
    remainingTime -= Time::Delta();
}

}  // namespace Tambrel
