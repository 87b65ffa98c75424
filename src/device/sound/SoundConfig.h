#pragma once
#include "device/sound/ISoundConfig.h"

namespace Tambrel {

// A set of the values of a sound.
ENGINE_ENUM(SoundConfigPropertyFlags, int, None = 0, SoundType = 1, OutputGroup = 2, Loop = 4, Priority = 8,
            Volume = 16, Pitch = 32, StereoPan = 64, SpatialBlend = 128, DopplerLevel = 256, Spread = 512,
            RolloffMode = 1024, MinDistance = 2048, MaxDistance = 4096, CanBeStoppedAutomatically = 8192,
            SoundLimit = 16384)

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
    int spread = 0;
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
    bool onlyManualUnload = false;   // stays until somebody calls `UnloadOnDemand`

    bool IsValid() const { return assetReference.IsSet(); }
    Engine::Task<std::shared_ptr<Engine::SoundClip>> GetClip();  // none, and an error in the log, when it is no clip
    Engine::Task<std::shared_ptr<Engine::SoundClip>> LoadOnDemandAsync() { return assetReference.Load(); }
    void UnloadOnDemand() { assetReference.Release(); }
};

// A sound: what to play, and how. Values that stand here go before those of the template.
//
//     {template: Data/SoundTemplates/Effects, clip: Sounds/grind_idle, volume: 0.8}
class SoundConfig final : public Engine::DataAsset, public ISoundConfig {
public:
    using Flags = SoundConfigPropertyFlags;

    static void Describe(Engine::Describer<SoundConfig>& type);

    SoundConfig() = default;
    explicit SoundConfig(std::shared_ptr<Engine::SoundClip> clip, SoundValues values = {});

    const std::shared_ptr<SoundConfigTemplate>& Template() const { return sharedValues; }
    // The values that it has of its own. Setting a value makes it one of them.
    Flags Mask() const { return overrideMask; }
    void SetMask(Flags mask) { overrideMask = mask; }

    SoundType TypeOfSound() const override { return From(Flags::SoundType).soundType; }
    void SetTypeOfSound(SoundType value) override { Own(Flags::SoundType).soundType = value; }
    std::shared_ptr<Engine::MixerGroup> OutputGroup() const override { return From(Flags::OutputGroup).outputGroup; }
    void SetOutputGroup(std::shared_ptr<Engine::MixerGroup> value) override {
        Own(Flags::OutputGroup).outputGroup = value;
    }
    bool Loop() const override { return From(Flags::Loop).loop; }
    void SetLoop(bool value) override { Own(Flags::Loop).loop = value; }
    int Priority() const override { return From(Flags::Priority).priority; }
    void SetPriority(int value) override { Own(Flags::Priority).priority = value; }
    float Volume() const override { return From(Flags::Volume).volume; }
    void SetVolume(float value) override { Own(Flags::Volume).volume = value; }
    float Pitch() const override { return From(Flags::Pitch).pitch; }
    void SetPitch(float value) override { Own(Flags::Pitch).pitch = value; }
    float StereoPan() const override { return From(Flags::StereoPan).stereoPan; }
    void SetStereoPan(float value) override { Own(Flags::StereoPan).stereoPan = value; }
    float SpatialBlend() const override { return From(Flags::SpatialBlend).spatialBlend; }
    void SetSpatialBlend(float value) override { Own(Flags::SpatialBlend).spatialBlend = value; }
    float DopplerLevel() const override { return From(Flags::DopplerLevel).dopplerLevel; }
    void SetDopplerLevel(float value) override { Own(Flags::DopplerLevel).dopplerLevel = value; }
    int Spread() const override { return From(Flags::Spread).spread; }
    void SetSpread(int value) override { Own(Flags::Spread).spread = value; }
    Engine::SoundRollOff RolloffMode() const override { return From(Flags::RolloffMode).rolloffMode; }
    void SetRolloffMode(Engine::SoundRollOff value) override { Own(Flags::RolloffMode).rolloffMode = value; }
    float MinDistance() const override { return From(Flags::MinDistance).minDistance; }
    void SetMinDistance(float value) override { Own(Flags::MinDistance).minDistance = value; }
    float MaxDistance() const override { return From(Flags::MaxDistance).maxDistance; }
    void SetMaxDistance(float value) override { Own(Flags::MaxDistance).maxDistance = value; }
    bool CanBeStoppedAutomatically() const override {
        return From(Flags::CanBeStoppedAutomatically).canBeStoppedAutomatically;
    }
    int SoundLimit() const override { return From(Flags::SoundLimit).soundLimit; }
    void SetSoundLimit(int value) override { Own(Flags::SoundLimit).soundLimit = value; }

    bool IsValidConfig() const override { return clip || soundOnDemandModel.IsValid(); }
    void Initialize(std::shared_ptr<Engine::SoundClip> currentClip) override { clip = std::move(currentClip); }
    Engine::Task<std::shared_ptr<Engine::SoundClip>> GetClip() override;

    bool IsOnDemandAsset() const override { return isOnDemandAsset; }
    bool ShouldPreloadOnDemand() const override { return soundOnDemandModel.shouldBePreloaded; }
    bool OnlyManualUnloadOnDemand() const override { return soundOnDemandModel.onlyManualUnload; }
    void LoadOnDemandAsset() override { soundOnDemandModel.LoadOnDemandAsync(); }
    void UnloadOnDemandAsset() override { soundOnDemandModel.UnloadOnDemand(); }

private:
    const SoundValues& From(Flags value) const;  // its own or the template's, whichever counts for this one
    SoundValues& Own(Flags values);              // which count for these from now on

    std::shared_ptr<SoundConfigTemplate> sharedValues;
    std::shared_ptr<Engine::SoundClip> clip;
    bool isOnDemandAsset = false;  // the model has the clip
    SoundOnDemandModel soundOnDemandModel;
    SoundValues ownValues;
    Flags overrideMask = Flags::None;
};

}  // namespace Tambrel
