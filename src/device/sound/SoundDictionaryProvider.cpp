#include "device/sound/SoundDictionaryProvider.h"

#include "engine/core/Log.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

std::shared_ptr<ISoundConfig> SoundDictionaryProvider::GetSoundConfig(const std::string& key) const {
    if (const auto own = soundConfigs.find(key); own != soundConfigs.end()) return own->second;
    for (const Holder& holder : additionalDictionaries) {
        if (const auto* config = holder->presetSoundConfigs->Find(key)) return *config;
    }
    return nullptr;
}

bool SoundDictionaryProvider::TryGetSoundConfig(const std::string& key,
                                                std::shared_ptr<ISoundConfig>& soundConfig) const {
    soundConfig = GetSoundConfig(key);
    return soundConfig != nullptr;
}

int SoundDictionaryProvider::GetSoundLimit(const std::string& key) const {
    const auto limit = soundsLimiter.find(key);
    return limit != soundsLimiter.end() ? limit->second : 0;
}

void SoundDictionaryProvider::TakeLimit(const std::string& key, const ISoundConfig* config) {
    if (config && config->SoundLimit() > 0) soundsLimiter[key] = config->SoundLimit();
}

void SoundDictionaryProvider::AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config,
                                       bool replaceIfExists) {
    if (!replaceIfExists && ContainsSound(key)) return;
    TakeLimit(key, config.get());
    soundConfigs[key] = std::move(config);
}

static bool HasDictionary(const SoundDictionaryProvider::Holder& holder) {
    if (!holder) Log::Warning("ConfigsHolder is null");
    else if (!holder->presetSoundConfigs) Log::Warning("Dictionary in " + holder->Name() + " is null");
    return holder && holder->presetSoundConfigs;
}

void SoundDictionaryProvider::AddDictionary(const Holder& configHolder) {
    if (!HasDictionary(configHolder)) return;
    if (std::ranges::count(additionalDictionaries, configHolder) > 0) {
        return Log::Warning("SoundManager already contains dictionary " + configHolder->Name());
    }
    additionalDictionaries.push_back(configHolder);
    for (const auto& [key, config] : *configHolder->presetSoundConfigs) TakeLimit(key, config.get());
}

void SoundDictionaryProvider::RemoveDictionary(const Holder& configHolder) {
    if (HasDictionary(configHolder) && std::erase(additionalDictionaries, configHolder) == 0) {
        Log::Warning("SoundManager doesn't have dictionary " + configHolder->Name());
    }
}

void SoundDictionaryProvider::Preload() const {
    for (const auto& [key, config] : soundConfigs) {
        if (config && config->ShouldPreloadOnDemand()) config->LoadOnDemandAsset();
    }
}

}  // namespace Tambrel
