#pragma once
#include "engine/app/Haptics.h"
#include "engine/sound/SoundClip.h"

namespace Kit {

// Plays the custom key, or without one the sound, which gets the clip if it isn't known yet. The finger feels it while
// the player's vibration switch is on. Without a sound manager nothing happens.
void PlayUiSound(const std::string& customSoundKey, const std::string& sound,
                 const std::shared_ptr<Engine::SoundClip>& clip, Engine::HapticKind vibration);

}  // namespace Kit
