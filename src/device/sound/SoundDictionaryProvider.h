#pragma once
#include "device/sound/SoundConfigsHolder.h"

#include <map>

namespace Tambrel {

// Knows the sounds by their keys: its own first, then those of the attached dictionaries in the order of their coming.
class SoundDictionaryProvider {
public:
    using Holder = std::shared_ptr<InterchangeableSoundConfigsHolder>;

    std::shared_ptr<ISoundConfig> GetSoundConfig(const std::string& key) const;  // null when there is none
    bool TryGetSoundConfig(const std::string& key, std::shared_ptr<ISoundConfig>& soundConfig) const;
    bool ContainsSound(const std::string& key) const { return soundConfigs.contains(key); }  // of its own

    // How many of the key may sound at once; 0 for any number. A limit outlasts the sound that brought it.
    int GetSoundLimit(const std::string& key) const;

    void AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config, bool replaceIfExists);
    void AddDictionary(const Holder& configHolder);
    void RemoveDictionary(const Holder& configHolder);

    void Preload() const;  // those of its own that ask for it

private:
    void TakeLimit(const std::string& key, const ISoundConfig* config);

    std::map<std::string, std::shared_ptr<ISoundConfig>> soundConfigs;
    std::map<std::string, int> soundsLimiter;
    std::vector<Holder> additionalDictionaries;
};

}  // namespace Tambrel
