#include "device/sound/SoundConfig.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Tells each value with the name that content gives it.
template <class Tell>
void ForEachValue(Tell tell) {
    tell("soundType", &SoundValues::soundType);
    tell("outputGroup", &SoundValues::outputGroup);
    tell("loop", &SoundValues::loop);
    tell("priority", &SoundValues::priority);
    tell("volume", &SoundValues::volume);
    tell("pitch", &SoundValues::pitch);
    tell("stereoPan", &SoundValues::stereoPan);
    tell("spatialBlend", &SoundValues::spatialBlend);
    tell("dopplerLevel", &SoundValues::dopplerLevel);
    tell("spread", &SoundValues::spread);
    tell("rolloffMode", &SoundValues::rolloffMode);
    tell("minDistance", &SoundValues::minDistance);
    tell("maxDistance", &SoundValues::maxDistance);
    tell("canBeStoppedAutomatically", &SoundValues::canBeStoppedAutomatically);
    tell("soundLimit", &SoundValues::soundLimit);
}

}  // namespace

void SoundValues::Describe(Describer<SoundValues>& type) {
    ForEachValue([&](const char* name, auto value) { type.Field(name, value); });
}

void SoundConfigTemplate::Describe(Describer<SoundConfigTemplate>& type) { type.Base<DataAsset>().Base<SoundValues>(); }
ENGINE_REGISTER(SoundConfigTemplate);

void SoundOnDemandModel::Describe(Describer<SoundOnDemandModel>& type) {
    type.Field("assetReference", &SoundOnDemandModel::assetReference);
    type.Field("shouldBePreloaded", &SoundOnDemandModel::shouldBePreloaded);
    type.Field("onlyManualUnload", &SoundOnDemandModel::onlyManualUnload);
}

void SoundConfig::Describe(Describer<SoundConfig>& type) {
    type.Base<DataAsset>();
    type.Field("template", &SoundConfig::sharedValues).Field("clip", &SoundConfig::clip);
    type.Field("soundOnDemandModel", &SoundConfig::soundOnDemandModel);
    ForEachValue([&, place = size_t{0}]<class V>(const char* name, V SoundValues::*value) mutable {
        type.Property<V>(
            name, [value](const SoundConfig& config) { return config.Values().*value; },
            [value, place](SoundConfig& config, const V& own) {
                config.ownValues.*value = own;
                config.isOwn.set(place);
            });
        ++place;
    });
}
ENGINE_REGISTER(SoundConfig);

SoundConfig::SoundConfig(std::shared_ptr<SoundClip> clip, SoundValues values)
    : clip(std::move(clip)), ownValues(std::move(values)) {}

SoundValues SoundConfig::Values() const {
    if (!sharedValues) return ownValues;
    SoundValues values = *sharedValues;
    ForEachValue([&, place = size_t{0}](const char*, auto value) mutable {
        if (isOwn[place++]) values.*value = ownValues.*value;
    });
    return values;
}

Task<std::shared_ptr<SoundClip>> SoundConfig::GetClip() {
    if (clip || !HasClip()) return Task<std::shared_ptr<SoundClip>>::From(clip);
    return soundOnDemandModel.assetReference.Load();
}

}  // namespace Tambrel
