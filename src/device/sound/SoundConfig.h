#pragma once
#include "engine/resources/AssetReference.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

#include <bitset>

namespace Tambrel {

// Which of the player's switches a sound obeys.
ENGINE_ENUM(SoundType, int, Common = 0, Music)

// How a sound is played. SoundSource tells more about most of these.
struct SoundValues {
    static void Describe(Engine::Describer<SoundValues>& type);

    SoundType soundType = SoundType::Common;
    std::shared_ptr<Engine::MixerGroup> outputGroup;
    bool loop = false;
    int priority = 128;
    float volume = 1;
    float pitch = 1;
    float stereoPan = 0;
    float spatialBlend = 0;
    float dopplerLevel = 1;
    float spread = 0;
    Engine::SoundRollOff rolloffMode = Engine::SoundRollOff::Logarithmic;
    float minDistance = 1;
    float maxDistance = 500;
    bool canBeStoppedAutomatically = true;  // makes way when there is too much to hear
    int soundLimit = -1;                    // how many of the same key may sound at once; 0 or less is any number
};

// Values that several sounds share.
//
//     class: SoundConfigTemplate
//     soundLimit: 3
class SoundConfigTemplate final : public Engine::DataAsset, public SoundValues {
public:
    static void Describe(Engine::Describer<SoundConfigTemplate>& type);
};

// A clip that is loaded when the sound is first played, and let go after it.
struct SoundOnDemandModel {
    static void Describe(Engine::Describer<SoundOnDemandModel>& type);

    Engine::AssetReference<Engine::SoundClip> assetReference;
    bool shouldBePreloaded = false;  // when the game starts
    bool onlyManualUnload = false;   // stays until somebody calls `Unload`
};

// A sound: what to play, and how. Values that stand here go before those of the template.
//
//     {template: Data/Sounds/Effects, clip: Sounds/grind_idle, volume: 0.8}
class SoundConfig final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<SoundConfig>& type);

    SoundConfig() = default;
    explicit SoundConfig(std::shared_ptr<Engine::SoundClip> clip, SoundValues values = {});

    SoundValues Values() const;

    bool HasClip() const { return clip || soundOnDemandModel.assetReference.IsSet(); }
    // Over at once unless it has to be loaded. Gives none when there is none.
    Engine::Task<std::shared_ptr<Engine::SoundClip>> GetClip();
    bool ShouldBePreloaded() const { return !clip && soundOnDemandModel.shouldBePreloaded; }
    bool ShouldUnloadAfterUse() const { return !clip && !soundOnDemandModel.onlyManualUnload; }
    void Unload() { soundOnDemandModel.assetReference.Release(); }  // sounds in play keep theirs

private:
    std::shared_ptr<SoundConfigTemplate> sharedValues;
    std::shared_ptr<Engine::SoundClip> clip;
    SoundOnDemandModel soundOnDemandModel;
    SoundValues ownValues;
    std::bitset<16> isOwn;  // by the order in which they are described
};

}  // namespace Tambrel
