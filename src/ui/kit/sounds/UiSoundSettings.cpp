#include "ui/kit/sounds/UiSoundSettings.h"

#include "ui/kit/sounds/PlayUiSound.h"

using namespace Engine;

namespace Kit {

void UiSoundSettings::Describe(Describer<UiSoundSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("buttonDefaultSoundType", &UiSoundSettings::buttonDefaultSoundType);
    type.Field("buttonDefaultSound", &UiSoundSettings::buttonDefaultSound);
    type.Field("buttonDefaultCustomSoundKey", &UiSoundSettings::buttonDefaultCustomSoundKey);
    type.Field("buttonDefaultVibrationType", &UiSoundSettings::buttonDefaultVibrationType);
    type.Field("clip", &UiSoundSettings::clip);
}
ENGINE_REGISTER(UiSoundSettings);

void UiSoundSettings::PlayButtonDefaultSound() const {
    PlayUiSound(buttonDefaultCustomSoundKey, buttonDefaultSound, clip, buttonDefaultVibrationType);
}

}  // namespace Kit
