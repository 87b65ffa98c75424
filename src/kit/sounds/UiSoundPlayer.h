#pragma once
#include "engine/app/Haptics.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/Component.h"
#include "engine/sound/SoundClip.h"
#include "framework/singletons/AssetSingleton.h"
#include "framework/singletons/SerializableDictionary.h"

#include <string>
#include <vector>

namespace Kit {

// The names of the kit's sounds, in the groups from which designers pick them. UiSoundStorage has their clips.
class UiSoundTypes {
public:
    static const Tambrel::SerializableDictionary<std::string, std::vector<std::string>>& SoundTypes();

    static std::vector<std::string> Groups();
    static std::vector<std::string> SoundsOf(const std::string& group);  // none when there is no such group
};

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
