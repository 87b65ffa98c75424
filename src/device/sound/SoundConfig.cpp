/*
 * Decides for each value of a sound whether its own or the template's counts, and ties both to the
 * content files. A bit mask keeps the choice: Own sets bits and hands out the own values for
 * writing, From tests a bit and picks where to read. Templates and single sounds are described
 * from the same table of names, bits and members, so a value is spelled alike in both.
 */
#include "device/sound/SoundConfig.h"

#include "engine/core/Log.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Tells each value with the name that content gives it.
template <class Tell>
void ForEachValue(Tell tell) {
    using Flags = SoundConfigPropertyFlags;
    // A new value needs a line here besides its member and flag. The flag has to be a bit of its
    // own, or setting one value would cut off another from the template.
    tell("soundType", Flags::SoundType, &SoundValues::soundType);
    tell("outputGroup", Flags::OutputGroup, &SoundValues::outputGroup);
    tell("loop", Flags::Loop, &SoundValues::loop);
    tell("priority", Flags::Priority, &SoundValues::priority);
    tell("volume", Flags::Volume, &SoundValues::volume);
    tell("pitch", Flags::Pitch, &SoundValues::pitch);
    tell("stereoPan", Flags::StereoPan, &SoundValues::stereoPan);
    tell("spatialBlend", Flags::SpatialBlend, &SoundValues::spatialBlend);
    tell("dopplerLevel", Flags::DopplerLevel, &SoundValues::dopplerLevel);
    tell("spread", Flags::Spread, &SoundValues::spread);
    tell("rolloffMode", Flags::RolloffMode, &SoundValues::rolloffMode);
    tell("minDistance", Flags::MinDistance, &SoundValues::minDistance);
    tell("maxDistance", Flags::MaxDistance, &SoundValues::maxDistance);
    tell("canBeStoppedAutomatically", Flags::CanBeStoppedAutomatically, &SoundValues::canBeStoppedAutomatically);
    tell("soundLimit", Flags::SoundLimit, &SoundValues::soundLimit);
}

}  // namespace

void SoundValues::Describe(Describer<SoundValues>& type) {
    ForEachValue([&](const char* name, SoundConfigPropertyFlags, auto value) { type.Field(name, value); });
}

void SoundConfigTemplate::Describe(Describer<SoundConfigTemplate>& type) { type.Base<DataAsset>().Base<SoundValues>(); }
ENGINE_REGISTER(SoundConfigTemplate);

void SoundOnDemandModel::Describe(Describer<SoundOnDemandModel>& type) {
    ENGINE_FIELDS(SoundOnDemandModel, assetReference, shouldBePreloaded, onlyManualUnload);
}

Task<std::shared_ptr<SoundClip>> SoundOnDemandModel::GetClip() {
    auto loading = LoadOnDemandAsync();
    // Only logs, and has its own copy of the path so that it doesn't lean on the model still being
    // there. The caller gets the loading task itself.
    loading.WhenOver([path = assetReference.Path()] {
        if (!Resources::Load<SoundClip>(path))
            Log::Error("The asset " + path + " is missing or has the wrong type for a sound.");
    });
    return loading;
}

void SoundConfig::Describe(Describer<SoundConfig>& type) {
    type.Base<DataAsset>();
    type.Field("template", &SoundConfig::sharedValues);
    ENGINE_FIELDS(SoundConfig, clip, soundOnDemandModel, isOnDemandAsset);
    // Reading gives the value that counts, writing makes it the sound's own. With volume: 0.8 in
    // the file the mask gets 16, while pitch still comes from the template.
    ForEachValue([&]<class V>(const char* name, Flags flag, V SoundValues::*value) {
        type.Property<V>(
            name, [=](const SoundConfig& config) { return config.From(flag).*value; },
            [=](SoundConfig& config, const V& own) { config.Own(flag).*value = own; });
    });
    // Beside the values that the file names.
    type.Property<Flags>(
        "overrideMask", [](const SoundConfig& config) { return config.Mask(); },
        [](SoundConfig& config, const Flags& mask) { config.Own(mask); });
}
ENGINE_REGISTER(SoundConfig);

// The mask stays None, yet these values count, because there is no template to go before them.
SoundConfig::SoundConfig(std::shared_ptr<SoundClip> clip, SoundValues values)
    : clip(std::move(clip)), ownValues(std::move(values)) {}

const SoundValues& SoundConfig::From(Flags value) const {
    // With a mask of 20, Loop (4) is own, as 20 & 4 is 4; Pitch (32) gives 0 and is read from the
    // template, if there is one.
    const bool isOwn = (static_cast<int>(overrideMask) & static_cast<int>(value)) != 0;
    return isOwn || !sharedValues ? ownValues : *sharedValues;
}

SoundValues& SoundConfig::Own(Flags values) {
    // Bits are only added, so it doesn't matter whether a file gives overrideMask before or after
    // its values: 16 and then 4 make 20. SetMask is the way to take one back.
    overrideMask = static_cast<Flags>(static_cast<int>(overrideMask) | static_cast<int>(values));
    return ownValues;
}

Task<std::shared_ptr<SoundClip>> SoundConfig::GetClip() {
    // A clip at hand makes a task that is over at once, also when the clip is null.
    return isOnDemandAsset ? soundOnDemandModel.GetClip() : Task<std::shared_ptr<SoundClip>>::From(clip);
}

}  // namespace Tambrel
