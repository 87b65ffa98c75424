#pragma once
#include "device/sound/SoundConfig.h"
#include "framework/singletons/AssetSingleton.h"
#include "framework/singletons/SerializableDictionary.h"

namespace Tambrel {

// Sounds by the keys that code plays them by.
using SoundDictionary = SerializableDictionary<std::string, std::shared_ptr<SoundConfig>>;

// What every file of sounds holds.
struct PresetSounds {
    static void Describe(Engine::Describer<PresetSounds>& type);

    std::optional<SoundDictionary> presetSoundConfigs;  // none when the file doesn't have the field

    size_t Size() const { return presetSoundConfigs ? presetSoundConfigs->Count() : 0; }
    void Add(const std::string& key, std::shared_ptr<SoundConfig> soundConfig);  // one that has the key stays
};

// The sounds that are there all the time: the file content/SoundConfigsHolder.yaml.
class SoundConfigsHolder final : public AssetSingleton<SoundConfigsHolder>, public PresetSounds {
public:
    static void Describe(Engine::Describer<SoundConfigsHolder>& type);

    bool IsEveryEntryValid() const;
};

// Sounds that a part of the game brings along, and takes away again.
class InterchangeableSoundConfigsHolder final : public Engine::DataAsset, public PresetSounds {
public:
    static void Describe(Engine::Describer<InterchangeableSoundConfigsHolder>& type);

    void Remove(const std::string& key);
};

}  // namespace Tambrel
