#pragma once
#include "engine/describe/Class.h"
#include "engine/sound/SoundClip.h"

namespace Kit {

// A sound in a screen's template, for ISoundManager::AddSoundAndPlay: the clip counts when the key isn't known yet.
struct SoundSettings {
    static void Describe(Engine::Describer<SoundSettings>& type) { ENGINE_FIELDS(SoundSettings, soundKey, soundClip); }

    void Play() const;  // nothing without a sound manager

    std::string soundKey;
    std::shared_ptr<Engine::SoundClip> soundClip;
};

}  // namespace Kit
