/*
 * Turns moments in a component's life into a sound and a vibration. Engine callbacks such as
 * OnStart and OnPointerClick go through PlayOn, which lets only the chosen trigger pass to Play.
 * Play takes either the component's own fields or the shared ones of UiSoundSettings, and both
 * ways end in PlayUiSound. The catalogue of names serves the pickers; playing doesn't check a name
 * against it.
 */
#include "kit/sounds/UiSoundPlayer.h"

#include "device/sound/ISoundManager.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

namespace {

// Plays the custom key, or without one the sound, which gets the clip if it isn't known yet. The finger feels it while
// the player's vibration switch is on. Without a sound manager nothing happens.
void PlayUiSound(const std::string& customSoundKey, const std::string& sound, const std::shared_ptr<SoundClip>& clip,
                 HapticKind vibration) {
    auto* sounds = Services::GetService<ISoundManager>();
    if (!sounds) return;
    if (!customSoundKey.empty()) sounds->Play(customSoundKey);
    else if (clip) sounds->AddSoundAndPlay(sound, clip);
    else sounds->Play(sound);

    // The switch is read at each play, so turning it counts from the next sound on. Without a
    // statistics manager there is no vibration.
    const IStatisticsManager* player = Services::StatisticsManager();
    if (player && player->IsVibrationEnabled()) Haptics::Play(vibration);
}

}  // namespace

const Tambrel::SerializableDictionary<std::string, std::vector<std::string>>& UiSoundTypes::SoundTypes() {
    // Built on the first call and kept from then on, so the returned reference stays good for
    // callers that hold it.
    static const Tambrel::SerializableDictionary<std::string, std::vector<std::string>> catalogue = {
        {"Achievement",
         {"Achievement01", "Achievement02", "Achievement03", "Achievement04", "Achievement05", "Achievement06"}},
        {"Buy", {"Buy01", "Buy02", "Buy03"}},
        {"ChestOpen", {"Unlocked", "ChestOpen01", "ChestOpen02"}},
        {"Click",
         {"Click", "Click01", "Click02", "Click03", "Click04Switch", "Click05Digital", "Click06No", "Click06Yes",
          "Click07", "Click08", "Click09No", "Click09Yes", "Click10", "Click11"}},
        {"Coins", {"Money", "Coins01", "Coins02"}},
        {"Counter", {"CounterLoop", "CounterOneShot"}},
        {"Gems", {"Gems01", "Gems02", "Gems03", "Gems04", "Gold"}},
        {"Lose", {"Lose01", "Lose02", "Lose03", "Lose04", "Lose05", "Lose06"}},
        {"Win",
         {"WinBells01", "PopupLevelCompleted", "TotalLevelCompleted", "WinBells02", "WinBells03", "WinBells04",
          "WinBells05", "WinSmall01", "WinSmall02", "WinSmall03"}},
        {"Shining", {"ShiningDown", "ShiningExplosion", "ShiningLoop", "ShiningUp"}},
        {"Star", {"Star01", "Star02", "Star03"}},
        {"Popup",
         {"Whoosh01Close", "Whoosh01Open", "Whoosh02LongClose", "Whoosh02LongOpen", "Whoosh03ShortClose",
          "Whoosh03ShortOpen"}},
    };
    return catalogue;
}

std::vector<std::string> UiSoundTypes::Groups() { return SoundTypes().Keys(); }

std::vector<std::string> UiSoundTypes::SoundsOf(const std::string& group) {
    // Find points into the catalogue; the caller gets a copy, so changing the result leaves the
    // catalogue alone.
    const std::vector<std::string>* sounds = SoundTypes().Find(group);
    return sounds ? *sounds : std::vector<std::string>();
}

void UiSoundSettings::Describe(Describer<UiSoundSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(UiSoundSettings, buttonDefaultSoundType, buttonDefaultSound, buttonDefaultCustomSoundKey,
                  buttonDefaultVibrationType, clip);
}
ENGINE_REGISTER(UiSoundSettings);

void UiSoundSettings::PlayButtonDefaultSound() const {
    // The default sound type takes no part here, as it only narrows GetSoundsList.
    PlayUiSound(buttonDefaultCustomSoundKey, buttonDefaultSound, clip, buttonDefaultVibrationType);
}

void UiSoundPlayer::Describe(Describer<UiSoundPlayer>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UiSoundPlayer, uiType, trigger, soundType, sound, customSoundKey, vibrationType, clip);
}
ENGINE_REGISTER(UiSoundPlayer);

void UiSoundPlayer::Play() {
    // For the type Button the component's own key, sound, clip and vibration are ignored; only its
    // trigger still counts.
    if (IsCustomType()) PlayUiSound(customSoundKey, sound, clip, vibrationType);
    else UiSoundSettings::Instance().PlayButtonDefaultSound();
}

void UiSoundPlayer::PlayOn(UiSoundTriggerType moment) {
    // No callback passes None, so a player with that trigger is heard only when code calls Play
    // itself.
    if (trigger == moment) Play();
}

}  // namespace Kit
