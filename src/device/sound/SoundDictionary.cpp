#include "device/sound/SoundDictionary.h"

#include "engine/resources/ContentCheck.h"

using namespace Engine;

namespace Tambrel {

void SoundDictionary::Describe(Describer<SoundDictionary>& type) {
    type.Base<DataAsset>().Field("presetSoundConfigs", &SoundDictionary::presetSoundConfigs);
}
ENGINE_REGISTER(SoundDictionary);

void SoundConfigsHolder::Describe(Describer<SoundConfigsHolder>& type) {
    type.Base<SoundDictionary>();
    type.Field("maxSoundsCount", &SoundConfigsHolder::maxSoundsCount);
    type.Field("silenceNoSoundExceptions", &SoundConfigsHolder::silenceNoSoundExceptions);
}
ENGINE_REGISTER(SoundConfigsHolder);

[[maybe_unused]] static const bool isAdded = ContentCheck::AddRule([](const Asset& asset, const auto& report) {
    const auto* dictionary = dynamic_cast<const SoundDictionary*>(&asset);
    if (!dictionary) return;
    for (const auto& [key, config] : dictionary->presetSoundConfigs) {
        if (!config || !config->HasClip()) report("", "presetSoundConfigs." + key, "The sound has no clip.");
    }
});

}  // namespace Tambrel
