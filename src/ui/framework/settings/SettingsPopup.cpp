#include "ui/framework/settings/SettingsPopup.h"

#include "ads/consent/MaxPrivacyService.h"
#include "device/network/ReachabilityHandler.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Toggle.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"
#include "game/services/feedback/IVibrationService.h"
#include "ui/kit/UiManager.h"
#include "ui/kit/managers/UiPopupManager.h"

using namespace Engine;

namespace Tambrel {

void SettingsPopup::Describe(Describer<SettingsPopup>& type) {
    type.Base<PopupBase>();
    type.Field("soundSwitch", &SettingsPopup::soundSwitch);
    type.Field("musicSwitch", &SettingsPopup::musicSwitch);
    type.Field("vibrationSwitch", &SettingsPopup::vibrationSwitch);
    type.Field("privacyPolicyButtonLayout", &SettingsPopup::privacyPolicyButtonLayout);
    type.Field("privacyPolicyButton", &SettingsPopup::privacyPolicyButton);
    type.Field("loader", &SettingsPopup::loader);
}
ENGINE_REGISTER(SettingsPopup);

void SettingsPopup::OnWake() {
    vibrationService = &ServicesHub::Instance().VibrationService();
    soundsService = &ServicesHub::Instance().Sounds();
    soundSwitch->SetOn(soundsService->IsSoundEnabled());
    musicSwitch->SetOn(soundsService->IsMusicEnabled());
    vibrationSwitch->SetOn(!vibrationService->IsVibrationDisabled());

    const auto* privacy = Ads::MaxPrivacyService::InstanceIfExist();
    privacyPolicyButtonLayout->SetActive(privacy && privacy->IsCmpAvailableForUser());
}

void SettingsPopup::OnEnable() {
    PopupBase::OnEnable();
    changes.Add(soundSwitch->Changed, [this](bool on) { soundsService->SetSoundEnabled(on); });
    changes.Add(musicSwitch->Changed, [this](bool on) { soundsService->SetMusicEnabled(on); });
    changes.Add(vibrationSwitch->Changed, [this](bool on) { vibrationService->SetVibrationDisabled(!on); });
    changes.Add(privacyPolicyButton->Clicked, {this, &SettingsPopup::PrivacyPolicyButton_OnClick});
}

void SettingsPopup::OnDisable() {
    changes.End();
    PopupBase::OnDisable();
}

void SettingsPopup::PrivacyPolicyButton_OnClick() {
    if (ReachabilityHandler::Instance().NetworkStatus() == NetworkStatus::NotReachable) return ShowNoInternetPopup();
    if (auto* privacy = Ads::MaxPrivacyService::InstanceIfExist()) privacy->ShowCmpWindowFromSettings();
}

void SettingsPopup::ShowNoInternetPopup() {
    if (Kit::UiManager* ui = Kit::UiManager::Instance()) ui->PopupManager().Show(Kit::UiPopupType::NoInternet);
}

void SettingsPopup::Loader(bool active) { loader->SetActive(active); }

}  // namespace Tambrel
