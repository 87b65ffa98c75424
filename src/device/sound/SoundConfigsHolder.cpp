/*
 * Keeps sounds under keys, for the whole game or for a part of it, and finds the entries that have
 * nothing to play. Both kinds of holder share the dictionary of PresetSounds, which may be missing
 * until the first Add. HasSound is the one test of an entry, for IsEveryEntryValid as well as for
 * the content check.
 */
#include "device/sound/SoundConfigsHolder.h"

#include "engine/core/Log.h"
#include "engine/resources/ContentCheck.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

static bool HasSound(const SoundDictionary::Entry& entry) { return entry.second && entry.second->IsValidConfig(); }

void PresetSounds::Describe(Describer<PresetSounds>& type) { ENGINE_FIELDS(PresetSounds, presetSoundConfigs); }

void PresetSounds::Add(const std::string& key, std::shared_ptr<SoundConfig> soundConfig) {
    if (!presetSoundConfigs) presetSoundConfigs.emplace();
    if (presetSoundConfigs->Contains(key)) return Log::Warning("Config Holder already has an entry with key: " + key);
    (*presetSoundConfigs)[key] = std::move(soundConfig);
}

void SoundConfigsHolder::Describe(Describer<SoundConfigsHolder>& type) {
    type.Base<AssetSingleton>().Base<PresetSounds>();
}
ENGINE_REGISTER(SoundConfigsHolder);

bool SoundConfigsHolder::IsEveryEntryValid() const {
    // No dictionary, or an empty one, counts as valid.
    return !presetSoundConfigs || std::ranges::all_of(*presetSoundConfigs, HasSound);
}

void InterchangeableSoundConfigsHolder::Describe(Describer<InterchangeableSoundConfigsHolder>& type) {
    type.Base<DataAsset>().Base<PresetSounds>();
}
ENGINE_REGISTER(InterchangeableSoundConfigsHolder);

void InterchangeableSoundConfigsHolder::Remove(const std::string& key) {
    // A missing dictionary and a missing key end in the same warning.
    if (!presetSoundConfigs || !presetSoundConfigs->Remove(key))
        Log::Warning("There is no entry with this key: " + key);
}

// The initialiser is what matters, as it adds the rule; the value isn't read.
[[maybe_unused]] static const bool isSoundRuleAdded = ContentCheck::AddRule([](const Asset& asset, const auto& report) {
    // Finds both kinds of holder, since each has PresetSounds as a base; other assets give null
    // and are passed over.
    const auto* holder = dynamic_cast<const PresetSounds*>(&asset);
    if (!holder || !holder->presetSoundConfigs) return;
    for (const auto& entry : *holder->presetSoundConfigs) {
        // A bad entry "Click" is reported at presetSoundConfigs.Click.
        if (!HasSound(entry)) report("", "presetSoundConfigs." + entry.first, "The sound has no clip.");
    }
});

}  // namespace Tambrel
