#pragma once
#include "engine/app/Haptics.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/Component.h"
#include "engine/sound/SoundClip.h"
#include "ui/kit/sounds/UiSoundTypes.h"

namespace Kit {

ENGINE_ENUM(UiSoundTriggerType, int, None = 0, OnClick = 1, OnEnabled = 2, OnDisabled = 3, OnStart = 4, OnDestroyed = 5)
ENGINE_ENUM(UiSoundPlayerType, int, Custom = 0, Button = 1)  // a sound of its own, or that of UiSoundSettings

// Lets the player hear and feel one moment of its object's life.
class UiSoundPlayer final : public Engine::Component, public Engine::IPointerClick {
public:
    using UiType = UiSoundPlayerType;

    static void Describe(Engine::Describer<UiSoundPlayer>& type);

    void Play();

    // What a designer's tool may offer.
    static std::vector<std::string> GetSoundTypes() { return UiSoundTypes::Groups(); }
    std::vector<std::string> GetSoundsList() const { return UiSoundTypes::SoundsOf(soundType); }
    bool IsCustomType() const { return uiType == UiType::Custom; }
    void OnSoundChanged() {}

private:
    void OnStart() override { PlayOn(UiSoundTriggerType::OnStart); }
    void OnEnable() override { PlayOn(UiSoundTriggerType::OnEnabled); }
    void OnDisable() override { PlayOn(UiSoundTriggerType::OnDisabled); }
    void OnDestroy() override { PlayOn(UiSoundTriggerType::OnDestroyed); }
    void OnPointerClick(const Engine::PointerEvent&) override { PlayOn(UiSoundTriggerType::OnClick); }
    void PlayOn(UiSoundTriggerType moment);

    // Set in the template
    UiType uiType = UiType::Custom;
    UiSoundTriggerType trigger = UiSoundTriggerType::OnClick;
    std::string soundType, sound;  // a group of UiSoundTypes, and a name in it
    std::string customSoundKey;    // one that the sound manager knows; holds over `sound`
    Engine::HapticKind vibrationType = Engine::HapticKind::None;
    std::shared_ptr<Engine::SoundClip> clip;
};

}  // namespace Kit
