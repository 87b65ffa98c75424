#include "kit_templates/menu/SettingsPopupBase.h"

#include "ads/consent/MaxPrivacyService.h"
#include "device/network/ReachabilityHandler.h"
#include "device/sound/ISoundManager.h"
#include "engine/canvas/Button.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"
#include "kit/items/IScreenSettings.h"
#include "kit/sounds/SwitchEvents.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {
namespace {

void ShowSwitch(SceneObject& enabledLook, SceneObject& disabledLook, bool isOn) {
    enabledLook.SetActive(isOn);
    disabledLook.SetActive(!isOn);
}

}  // namespace

void SettingsPopupBase::ButtonWithRoot::Describe(Describer<ButtonWithRoot>& type) {
    ENGINE_FIELDS(ButtonWithRoot, button, root);
}

bool SettingsPopupBase::ButtonWithRoot::IsSet() const {
    if (button.IsSet() != root.IsSet()) throw InvalidOperation("Set or unset both button and root");
    return button && root;
}

void SettingsPopupBase::ButtonWithRoot::AddListenerIfSet(const Delegate<>& listener) const {
    if (IsSet()) button->Clicked.Add(listener);
}

void SettingsPopupBase::ButtonWithRoot::RemoveListenerIfSet(const Delegate<>& listener) const {
    if (IsSet()) button->Clicked.Remove(listener);
}

void SettingsPopupBase::ButtonWithRoot::SetActiveIfSet(bool isActive) const {
    if (IsSet()) root->SetActive(isActive);
}

void SettingsPopupBase::Describe(Describer<SettingsPopupBase>& type) {
    type.Base<UiPopup>();
    ENGINE_FIELDS(SettingsPopupBase, closeButton, optionalButtonsRoot, privacyButton, vibrationButton,
                  enabledVibrationObject, disabledVibrationObject, musicButton, enabledMusicObject, disabledMusicObject,
                  soundButton, enabledSoundObject, disabledSoundObject);
}
ENGINE_REGISTER(SettingsPopupBase);

void SettingsPopupBase::Initialize(std::shared_ptr<IScreenSettings> settings,
                                   std::shared_ptr<IScreenStateEvents> stateEvents) {
    UiPopup::Initialize(settings, std::move(stateEvents));
    popupSettings = OptionalSettings<IPopupSettingsSettings>(settings);
    const bool hasPrivacy = !popupSettings || popupSettings->IsPrivacyPolicyAvailable();
    privacyButton.SetActiveIfSet(hasPrivacy);
    if (optionalButtonsRoot) optionalButtonsRoot->SetActive(hasPrivacy);
    ShowSwitches();  // others may have turned them while it lay in the pool
}

void SettingsPopupBase::OnEnable() {
    OnClick(closeButton, {this, &SettingsPopupBase::CloseButton_OnClick});
    privacyButton.AddListenerIfSet({this, &SettingsPopupBase::PrivacyButton_OnClick});
    OnClick(vibrationButton, {this, &SettingsPopupBase::VibrationButton_OnClick});
    OnClick(musicButton, {this, &SettingsPopupBase::MusicButton_OnClick});
    OnClick(soundButton, {this, &SettingsPopupBase::SoundButton_OnClick});
}

void SettingsPopupBase::OnDisable() {
    UiPopup::OnDisable();
    privacyButton.RemoveListenerIfSet({this, &SettingsPopupBase::PrivacyButton_OnClick});
}

void SettingsPopupBase::OnShow() {
    UiPopup::OnShow();
    if (auto* ads = Services::GetService<IUiAdsController>()) {
        ads->TryShowSettingsScreenShowInterstitial({this, &SettingsPopupBase::SettingsOpenAd_OnShow});
    }
}

void SettingsPopupBase::OnHide() {
    UiPopup::OnHide();
    if (auto* ads = Services::GetService<IUiAdsController>()) {
        ads->TryShowSettingsScreenHideInterstitial({this, &SettingsPopupBase::SettingsHideAd_OnShow});
    }
}

void SettingsPopupBase::ShowSwitches() const {
    ShowSwitch(*enabledVibrationObject, *disabledVibrationObject, IsVibrationEnabled());
    ShowSwitch(*enabledMusicObject, *disabledMusicObject, IsMusicEnabled());
    ShowSwitch(*enabledSoundObject, *disabledSoundObject, IsSoundEnabled());
}

IStatisticsManager* SettingsPopupBase::StatisticsService() const { return Services::StatisticsManager(); }

bool SettingsPopupBase::IsVibrationEnabled() const {
    return !StatisticsService() || StatisticsService()->IsVibrationEnabled();
}

bool SettingsPopupBase::IsMusicEnabled() const { return !StatisticsService() || StatisticsService()->IsMusicEnabled(); }

bool SettingsPopupBase::IsSoundEnabled() const { return !StatisticsService() || StatisticsService()->IsSoundEnabled(); }

void SettingsPopupBase::SetVibrationEnabled(bool isOn) {
    ShowSwitch(*enabledVibrationObject, *disabledVibrationObject, isOn);
    if (IStatisticsManager* player = StatisticsService()) player->SetVibrationEnabled(isOn);
    EventDispatcher::Dispatch(VibrationValueChanged(isOn));
}

void SettingsPopupBase::SetMusicEnabled(bool isOn) {
    ShowSwitch(*enabledMusicObject, *disabledMusicObject, isOn);
    if (IStatisticsManager* player = StatisticsService()) player->SetMusicEnabled(isOn);
    if (auto* sounds = Services::GetService<ISoundManager>()) sounds->SetMusicEnabled(isOn);
    EventDispatcher::Dispatch(MusicValueChanged(isOn));
}

void SettingsPopupBase::SetSoundEnabled(bool isOn) {
    ShowSwitch(*enabledSoundObject, *disabledSoundObject, isOn);
    if (IStatisticsManager* player = StatisticsService()) player->SetSoundEnabled(isOn);
    if (auto* sounds = Services::GetService<ISoundManager>()) sounds->SetSoundEnabled(isOn);
    EventDispatcher::Dispatch(SoundValueChanged(isOn));
}

UiPopup* SettingsPopupBase::ShowOverlayPopup(const std::string& popupType,
                                             std::shared_ptr<IScreenSettings> screenSettings) {
    return UiManager().PopupManager().Show(popupType, std::move(screenSettings));
}

void SettingsPopupBase::PrivacyButton_OnClick() {
    if (ReachabilityHandler::Instance().NetworkStatus() == NetworkStatus::NotReachable) {
        ShowOverlayPopup(UiPopupType::NoInternet, nullptr);
    } else if (auto* privacy = Ads::MaxPrivacyService::InstanceIfExist()) {
        privacy->ShowCmpWindowFromSettings();
    }
}

}  // namespace Kit
