#pragma once
#include "device/sound/obsolete/SoundFader.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <set>

namespace Tambrel::Obsolete {

struct SoundSubItem;

// One playing of a sub-item, with its delay, fades and pauses; it takes its object away when that is over. Subclasses
// bring it to a loudspeaker. Without a sub-item it only carries values.
class SoundObject : public Engine::Component {
public:
    static void Describe(Engine::Describer<SoundObject>& type);
    static std::vector<SoundObject*> All();  // those with a sub-item that aren't over, the oldest first

    virtual void Play(float delay, float fadeIn);  // the delay is real time
    virtual void Stop(float fadeOut);
    // It goes on when every source that paused it has taken that back.
    void Pause(bool pause, const std::string& pauseSource, float fadeTime);
    void Pause() { SetIsPaused(true); }
    virtual void ApplySettings(const SoundObject& source);  // all but the loop
    virtual void DestroyAudioObject();

    const SoundSubItem* SubItem() const { return subItem; }
    void SetSubItem(const SoundSubItem* newSubItem);
    std::string SoundID() const;  // the item's name

    bool IsPlaying() const { return isPlaying; }
    void SetIsPlaying(bool playing) { isPlaying = playing; }
    bool IsPaused() const { return isPaused; }
    void SetIsPaused(bool paused);
    bool IsDirty() const { return isDirty; }  // a value has changed in this frame
    void SetIsDirty(bool dirty) { isDirty = dirty; }
    float PlayingTime() const { return playingTime; }
    void SetPlayingTime(float) {}  // there is no seeking
    float TotalVolume() const { return volume * masterVolume * fader.Fade(); }

    bool Mute() const { return mute; }
    void SetMute(bool value) { Change(mute, value, &SoundObject::ApplyMuteChange); }
    bool Loop() const { return loop; }
    void SetLoop(bool value) { Change(loop, value, &SoundObject::ApplyLoopChange); }
    int Priority() const { return priority; }
    void SetPriority(int value) { priority = value; }
    float Volume() const { return volume; }
    void SetVolume(float value) { Change(volume, value, &SoundObject::ApplyVolumeChange); }
    float MasterVolume() const { return masterVolume; }
    void SetMasterVolume(float value) { Change(masterVolume, value, &SoundObject::ApplyVolumeChange); }
    float Pitch() const { return pitch; }
    void SetPitch(float value) { Change(pitch, value, &SoundObject::ApplyPitchChange); }
    float Pan() const { return pan; }
    void SetPan(float value) { Change(pan, value, &SoundObject::ApplyPanChange); }
    float SpatialBlend() const { return spatialBlend; }
    void SetSpatialBlend(float value) { Change(spatialBlend, value, &SoundObject::ApplySpatialBlendChange); }
    float Spread() const { return spread; }
    void SetSpread(float value) { Change(spread, value, &SoundObject::ApplySpreadChange); }
    float MinDistance() const { return minDistance; }
    void SetMinDistance(float value) { Change(minDistance, value, &SoundObject::ApplyMinDistanceChange); }
    float MaxDistance() const { return maxDistance; }
    void SetMaxDistance(float value) { Change(maxDistance, value, &SoundObject::ApplyMaxDistanceChange); }
    bool OverrideZAxis() const { return overrideZAxis; }
    void SetOverrideZAxis(bool value) { Change(overrideZAxis, value, &SoundObject::ApplyOverrideZAxisChange); }
    float ZAxisPosition() const { return zAxisPosition; }
    void SetZAxisPosition(float value) { Change(zAxisPosition, value, &SoundObject::ApplyZAxisPositionChange); }

    float PlayingDuration = 0;  // it is cut off after so many seconds; 0: never
    float StartPlayingTime = 0;
    bool IsMusic = false;
    Engine::Delegate<SoundObject&> Callback;  // when a streamed or native sound has stopped

protected:
    virtual void ApplySubItem() {}
    virtual void ApplyPause() {}
    virtual void ApplyMuteChange() {}
    virtual void ApplyLoopChange() {}
    virtual void ApplyPriorityChange() {}
    virtual void ApplyVolumeChange() {}
    virtual void ApplyPitchChange() {}
    virtual void ApplyPanChange() {}
    virtual void ApplySpatialBlendChange() {}
    virtual void ApplySpreadChange() {}
    virtual void ApplyMinDistanceChange() {}
    virtual void ApplyMaxDistanceChange() {}
    virtual void ApplyOverrideZAxisChange() {}
    virtual void ApplyZAxisPositionChange() {}
    virtual void OnPlay() {}
    virtual void StopSound();
    virtual bool IsFinish() { return !isPlaying && !isPaused; }

    void OnUpdate() override;
    void OnLateUpdate() override;
    void OnDisable() override;
    void OnDestroy() override;

    bool isPlaying = true, isPaused = false, isStopped = false;
    bool isDelayed = false;  // it counts as playing, though nothing is heard yet

private:
    template <class T>
    void Change(T& field, T value, void (SoundObject::*apply)()) {
        if (std::exchange(field, value) == value) return;
        isDirty = true;
        (this->*apply)();
    }
    void EndRoutines();
    Engine::Routine PlayAfter(float delay, float fadeIn);
    Engine::Routine ElapseFader(float time, Engine::Delegate<> action);
    void MoveFaderTo(float elapsed);
    void OverlapIfDue();

    // Set in the template
    bool mute = false, loop = false;
    int priority = 128;
    float volume = 1, pitch = 1, pan = 0;
    float spatialBlend = 0, spread = 0, minDistance = 1, maxDistance = 500;
    bool overrideZAxis = false;
    float zAxisPosition = 0;

    const SoundSubItem* subItem = nullptr;  // the manager's, which ends all its sounds before it goes
    float masterVolume = 1;
    float playingTime = 0, totalPlayingTime = 0;
    bool isDirty = false, scheduledNextItem = false;
    std::set<std::string> pauseSources;
    SoundFader fader;
};

// Values for the sounds of a manager, a category or an item.
class SoundSettings final : public SoundObject {
public:
    static void Describe(Engine::Describer<SoundSettings>& type) { type.Base<SoundObject>(); }
};

}  // namespace Tambrel::Obsolete
