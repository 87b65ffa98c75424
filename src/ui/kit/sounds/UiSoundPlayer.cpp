#include "ui/kit/sounds/UiSoundPlayer.h"

#include "ui/kit/sounds/PlayUiSound.h"
#include "ui/kit/sounds/UiSoundSettings.h"

using namespace Engine;

namespace Kit {

void UiSoundPlayer::Describe(Describer<UiSoundPlayer>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UiSoundPlayer, uiType, trigger, soundType, sound, customSoundKey, vibrationType, clip);
}
ENGINE_REGISTER(UiSoundPlayer);

void UiSoundPlayer::Play() {
    if (IsCustomType()) PlayUiSound(customSoundKey, sound, clip, vibrationType);
    else UiSoundSettings::Instance().PlayButtonDefaultSound();
}

void UiSoundPlayer::PlayOn(UiSoundTriggerType moment) {
    if (trigger == moment) Play();
}

}  // namespace Kit
