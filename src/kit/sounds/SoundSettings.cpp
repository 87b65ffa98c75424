/*
 * Plays one configured sound through the sound manager: a clip goes along with its key, while a
 * key alone must not be empty.
 */
#include "kit/sounds/SoundSettings.h"

#include "device/sound/ISoundManager.h"
#include "framework/services/Services.h"

namespace Kit {

void SoundSettings::Play() const {
    auto* sounds = Tambrel::Services::GetService<Tambrel::ISoundManager>();
    if (!sounds) return;
    if (soundClip) sounds->AddSoundAndPlay(soundKey, soundClip);
    else if (!soundKey.empty()) sounds->Play(soundKey);
}

}  // namespace Kit
