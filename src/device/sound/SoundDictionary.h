#pragma once
#include "device/sound/SoundConfig.h"

namespace Tambrel {

// Sounds by the keys that code plays them by.
class SoundDictionary : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<SoundDictionary>& type);

    Engine::Dictionary<std::string, std::shared_ptr<SoundConfig>> presetSoundConfigs;
};

// The sounds that are there all the time, and what holds for all sounds: the file content/SoundConfigsHolder.yaml.
class SoundConfigsHolder final : public SoundDictionary {
public:
    static void Describe(Engine::Describer<SoundConfigsHolder>& type);

    int maxSoundsCount = 10;               // so many may be heard at once
    bool silenceNoSoundExceptions = true;  // a sound that isn't there is an error only in the log
};

}  // namespace Tambrel
