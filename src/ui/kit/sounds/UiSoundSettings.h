#pragma once
#include "engine/app/Haptics.h"
#include "engine/sound/SoundClip.h"
#include "framework/singletons/AssetSingleton.h"
#include "ui/kit/sounds/UiSoundTypes.h"

namespace Kit {

// What all ordinary buttons of the kit sound and feel like.
class UiSoundSettings final : public Tambrel::AssetSingleton<UiSoundSettings> {
public:
    static void Describe(Engine::Describer<UiSoundSettings>& type);

    void PlayButtonDefaultSound() const;

    // What a designer's tool may offer.
    static std::vector<std::string> GetSoundTypes() { return UiSoundTypes::Groups(); }
    std::vector<std::string> GetSoundsList() const { return UiSoundTypes::SoundsOf(buttonDefaultSoundType); }
    void OnSoundChanged() {}

private:
    std::string buttonDefaultSoundType, buttonDefaultSound, buttonDefaultCustomSoundKey;
    Engine::HapticKind buttonDefaultVibrationType = Engine::HapticKind::None;
    std::shared_ptr<Engine::SoundClip> clip;
};

}  // namespace Kit
