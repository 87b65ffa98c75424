#include "ui/framework/settings/SettingsPopup.h"

#include "engine/canvas/Toggle.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"
#include "game/services/feedback/IVibrationService.h"

using namespace Engine;

namespace Tambrel {

void SettingsPopup::Describe(Describer<SettingsPopup>& type) {
    type.Base<PopupBase>();
    type.Field("soundSwitch", &SettingsPopup::soundSwitch);
    type.Field("musicSwitch", &SettingsPopup::musicSwitch);
    type.Field("vibrationSwitch", &SettingsPopup::vibrationSwitch);
}
ENGINE_REGISTER(SettingsPopup);

void SettingsPopup::OnWake() {
    vibrationService = &ServicesHub::Instance().VibrationService();
    soundsService = &ServicesHub::Instance().Sounds();
    soundSwitch->SetOn(soundsService->IsSoundEnabled());
    musicSwitch->SetOn(soundsService->IsMusicEnabled());
    vibrationSwitch->SetOn(!vibrationService->IsVibrationDisabled());
}

void SettingsPopup::OnEnable() {
    PopupBase::OnEnable();
    changes.Add(soundSwitch->Changed, [this](bool on) { soundsService->SetSoundEnabled(on); });
    changes.Add(musicSwitch->Changed, [this](bool on) { soundsService->SetMusicEnabled(on); });
    changes.Add(vibrationSwitch->Changed, [this](bool on) { vibrationService->SetVibrationDisabled(!on); });
}

void SettingsPopup::OnDisable() {
    changes.End();
    PopupBase::OnDisable();
}

}  // namespace Tambrel
