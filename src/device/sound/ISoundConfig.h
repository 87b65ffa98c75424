#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/resources/AssetReference.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

namespace Tambrel {

// Which of the player's switches a sound obeys.
ENGINE_ENUM(SoundType, int, Common = 0, Music)

// What to play, and how. SoundValues tells what the values mean.
class ISoundConfig {
public:
    virtual ~ISoundConfig() = default;

    virtual SoundType TypeOfSound() const = 0;
    virtual void SetTypeOfSound(SoundType value) = 0;
    virtual std::shared_ptr<Engine::MixerGroup> OutputGroup() const = 0;
    virtual void SetOutputGroup(std::shared_ptr<Engine::MixerGroup> value) = 0;
    virtual bool Loop() const = 0;
    virtual void SetLoop(bool value) = 0;
    virtual int Priority() const = 0;
    virtual void SetPriority(int value) = 0;
    virtual float Volume() const = 0;
    virtual void SetVolume(float value) = 0;
    virtual float Pitch() const = 0;
    virtual void SetPitch(float value) = 0;
    virtual float StereoPan() const = 0;
    virtual void SetStereoPan(float value) = 0;
    virtual float SpatialBlend() const = 0;
    virtual void SetSpatialBlend(float value) = 0;
    virtual float DopplerLevel() const = 0;
    virtual void SetDopplerLevel(float value) = 0;
    virtual int Spread() const = 0;
    virtual void SetSpread(int value) = 0;
    virtual Engine::SoundRollOff RolloffMode() const = 0;
    virtual void SetRolloffMode(Engine::SoundRollOff value) = 0;
    virtual float MinDistance() const = 0;
    virtual void SetMinDistance(float value) = 0;
    virtual float MaxDistance() const = 0;
    virtual void SetMaxDistance(float value) = 0;
    virtual bool CanBeStoppedAutomatically() const = 0;
    virtual int SoundLimit() const = 0;
    virtual void SetSoundLimit(int value) = 0;

    virtual bool IsValidConfig() const = 0;  // has a clip, or knows where one is
    virtual void Initialize(std::shared_ptr<Engine::SoundClip> currentClip) = 0;
    // Over at once unless it has to be loaded. Gives none when there is none.
    virtual Engine::Task<std::shared_ptr<Engine::SoundClip>> GetClip() = 0;

    virtual bool IsOnDemandAsset() const = 0;
    virtual bool ShouldPreloadOnDemand() const = 0;
    virtual bool OnlyManualUnloadOnDemand() const = 0;
    virtual void LoadOnDemandAsset() = 0;
    virtual void UnloadOnDemandAsset() = 0;  // sounds in play keep theirs
};

}  // namespace Tambrel
