#include "ui/kit/sounds/UiSoundSettings.h"

#include "ui/kit/sounds/PlayUiSound.h"

using namespace Engine;

namespace Kit {

void UiSoundSettings::Describe(Describer<UiSoundSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(UiSoundSettings, buttonDefaultSoundType, buttonDefaultSound, buttonDefaultCustomSoundKey,
                  buttonDefaultVibrationType, clip);
}
ENGINE_REGISTER(UiSoundSettings);

void UiSoundSettings::PlayButtonDefaultSound() const {
    PlayUiSound(buttonDefaultCustomSoundKey, buttonDefaultSound, clip, buttonDefaultVibrationType);
}

}  // namespace Kit
