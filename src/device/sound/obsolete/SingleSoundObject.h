#pragma once
#include "device/sound/obsolete/SoundObject.h"
#include "engine/sound/SoundSource.h"

namespace Tambrel::Obsolete {

// Plays a clip in memory on a source of the engine.
class SingleSoundObject : public SoundObject {
public:
    static void Describe(Engine::Describer<SingleSoundObject>& type) { type.Base<SoundObject>(); }

    Engine::SoundSource& Source();  // on its own object; added when there is none

protected:
    void ApplySubItem() override;
    void ApplyPause() override;
    void ApplyMuteChange() override { Source().mute = Mute(); }
    void ApplyLoopChange() override { Source().loop = Loop(); }
    void ApplyPriorityChange() override { Source().priority = Priority(); }
    void ApplyVolumeChange() override { Source().volume = TotalVolume(); }
    void ApplyPitchChange() override { Source().pitch = Pitch(); }
    void ApplyPanChange() override { Source().pan = Pan(); }
    void ApplySpatialBlendChange() override { Source().spatialBlend = SpatialBlend(); }
    void ApplySpreadChange() override { Source().spread = Spread(); }
    void ApplyMinDistanceChange() override { Source().minDistance = MinDistance(); }
    void ApplyMaxDistanceChange() override { Source().maxDistance = MaxDistance(); }
    void OnPlay() override { Source().Play(); }
    void StopSound() override;
    void OnUpdate() override;

private:
    Engine::Ref<Engine::SoundSource> source;
};

// The same with a clip from the streaming assets. It counts as paused while that is loading.
class StreamingSoundObject final : public SingleSoundObject {
public:
    static void Describe(Engine::Describer<StreamingSoundObject>& type) { type.Base<SingleSoundObject>(); }

    void Play(float delay, float fadeIn) override;

private:
    void OnLoaded(std::shared_ptr<Engine::SoundClip> clip, float delay, float fadeIn);
    bool IsFinish() override;

    bool waitForLoading = false;
};

}  // namespace Tambrel::Obsolete
