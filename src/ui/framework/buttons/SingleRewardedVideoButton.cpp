#include "ui/framework/buttons/SingleRewardedVideoButton.h"

#include "engine/canvas/Button.h"
#include "engine/loop/Time.h"
#include "engine/text/Label.h"
#include "framework/services/Services.h"
#include "ui/kit/UiManager.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

void SingleRewardedVideoButton::Describe(Describer<SingleRewardedVideoButton>& type) {
    type.Base<Component>();
    type.Field("rewardButton", &SingleRewardedVideoButton::rewardButton);
    type.Field("videoImageComponent", &SingleRewardedVideoButton::videoImageComponent);
    type.Field("advertisingLoaderComponent", &SingleRewardedVideoButton::advertisingLoaderComponent);
    type.Field("counter", &SingleRewardedVideoButton::counter);
}
ENGINE_REGISTER(SingleRewardedVideoButton);

void SingleRewardedVideoButton::Initialize(std::string newPlacement) {
    placement = std::move(newPlacement);
    ResetButtonCondition();
}

void SingleRewardedVideoButton::ResetButtonCondition() {
    isTimerStarted = false;
    currentCounterValue = ButtonLabelCounterValue;
    remainingTime = ButtonTimerValue;
}

IAdvertisingManager* SingleRewardedVideoButton::AdvertisingManager() {
    if (!advertisingManager) advertisingManager = Services::AdvertisingManager();
    return advertisingManager;
}

void SingleRewardedVideoButton::OnEnable() {
    click = rewardButton->Clicked.Subscribe({this, &SingleRewardedVideoButton::RewardButton_OnClick});
}

void SingleRewardedVideoButton::PerformClick() {
    IAdvertisingManager* ads = AdvertisingManager();
    if (!ads) return;
    isTimerStarted = false;
    ads->TryShowAdByModule(AdModule::RewardedVideo, placement, {this, &SingleRewardedVideoButton::OnRewardedVideoShow});
}

void SingleRewardedVideoButton::OnRewardedVideoShow(AdActionResultType result) {
    switch (result) {
        case AdActionResultType::Error:
        case AdActionResultType::NotAvailable:
            if (isTimerStarted) currentCounterValue = SecondsLeft();
            else StartTimerAction();
            UpdateLabelValue();
            break;
        case AdActionResultType::Success:
        case AdActionResultType::Skip: ResetButtonCondition(); break;
        case AdActionResultType::NoInternet:
            ResetButtonCondition();
            if (Kit::UiManager* ui = Kit::UiManager::Instance()) ui->PopupManager().Show(Kit::UiPopupType::NoInternet);
            break;
    }
}

void SingleRewardedVideoButton::OnUpdate() {
    if (!isTimerStarted) return;
    TryToShowRewardedVideo();
    if (SecondsLeft() < currentCounterValue) {
        currentCounterValue = SecondsLeft();
        UpdateLabelValue();
    }
    remainingTime -= Time::Delta();
}

void SingleRewardedVideoButton::TryToShowRewardedVideo() {
    IAdvertisingManager* ads = AdvertisingManager();
    if (ads && ads->IsAdModuleByPlacementAvailable(AdModule::RewardedVideo, placement)) PerformClick();
}

// A countdown that was stopped without a reset goes on from where it was.
void SingleRewardedVideoButton::StartTimerAction() {
    videoImageComponent->SetActive(false);
    advertisingLoaderComponent->SetActive(true);
    isTimerStarted = true;
}

void SingleRewardedVideoButton::UpdateLabelValue() {
    if (currentCounterValue >= 0) counter->SetText(std::to_string(currentCounterValue));
    else counter->Owner().SetActive(false);
}

int SingleRewardedVideoButton::SecondsLeft() const { return static_cast<int>(std::floor(remainingTime)); }

}  // namespace Tambrel
