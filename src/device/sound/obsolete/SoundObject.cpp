/*
 * Runs one playing of a sub-item from its delay to its end. Play, Pause and Stop break off the
 * running routines before they start another, so two fades never move the fader at once. StopSound
 * only clears state; OnLateUpdate then learns from IsFinish that nothing plays and destroys the
 * object. SetSubItem has to come before Play, since both updates pass over an object without a
 * sub-item.
 */
#include "device/sound/obsolete/SoundObject.h"

#include "device/sound/obsolete/SoundsManager.h"
#include "engine/loop/Routine.h"
#include "engine/loop/Time.h"

using namespace Engine;

namespace Tambrel::Obsolete {

static PerRun<std::vector<Ref<SoundObject>>> liveSoundObjects;

void SoundObject::Describe(Describer<SoundObject>& type) {
    using Self = SoundObject;
    type.Base<Component>();
    ENGINE_FIELDS(Self, mute, loop, priority, volume, pitch, pan, spatialBlend, spread, minDistance, maxDistance,
                  overrideZAxis, zAxisPosition);
}
ENGINE_REGISTER(SoundObject);
ENGINE_REGISTER(SoundSettings);

std::vector<SoundObject*> SoundObject::All() {
    std::vector<SoundObject*> all;
    for (const Ref<SoundObject>& sound : *liveSoundObjects) {
        if (sound) all.push_back(sound.Get());
    }
    return all;
}

void SoundObject::SetSubItem(const SoundSubItem* newSubItem) {
    // Taking itself out first keeps the object from being listed twice and puts it at the end,
    // which keeps the list in order of age. Dead references are swept out on the way.
    std::erase_if(*liveSoundObjects, [this](const Ref<SoundObject>& sound) { return !sound || sound.Get() == this; });
    subItem = newSubItem;
    if (!subItem) return;
    liveSoundObjects->emplace_back(this);
    ApplySubItem();
}

std::string SoundObject::SoundID() const { return subItem ? subItem->Item->Name : ""; }

void SoundObject::SetIsPaused(bool paused) {
    if (std::exchange(isPaused, paused) != paused) ApplyPause();
}

void SoundObject::ApplySettings(const SoundObject& source) {
    priority = source.priority;
    masterVolume = source.masterVolume;
    SetMute(source.mute);
    SetVolume(source.volume);
    SetPitch(source.pitch);
    SetPan(source.pan);
    SetSpatialBlend(source.spatialBlend);
    SetSpread(source.spread);
    SetMinDistance(source.minDistance);
    SetMaxDistance(source.maxDistance);
    SetOverrideZAxis(source.overrideZAxis);
    SetZAxisPosition(source.zAxisPosition);
}

void SoundObject::Play(float delay, float fadeIn) {
    EndRoutines();
    if (Owner().IsActive()) StartRoutine(PlayAfter(delay, fadeIn));
}

Routine SoundObject::PlayAfter(float delay, float fadeIn) {
    isDelayed = true;
    if (delay > 0) co_await WaitRealSeconds(delay);
    isDelayed = isPaused = false;
    isPlaying = true;
    playingTime = 0;
    pauseSources.clear();
    fader.Reset();
    fader.FadeIn(fadeIn);
    OnPlay();
    StartRoutine(ElapseFader(fadeIn, nullptr));
}

Routine SoundObject::ElapseFader(float time, Delegate<> action) {
    time = std::max(time, 0.0f);
    // Fades follow Time::Delta(), unlike the real-time delay. With time 0.1 and frames of 0.04 the
    // fader stands at 0, 0.04 and 0.08; 0.12 is past the end, so the line after the loop sets 0.1.
    for (float passed = 0; passed <= time; passed += Time::Delta()) {
        MoveFaderTo(passed);
        co_await WaitFrame();
    }
    MoveFaderTo(time);  // no frame ends exactly there
    co_await WaitFrame();
    action();
}

void SoundObject::MoveFaderTo(float elapsed) {
    fader.Elapsed = elapsed;
    // The fader is part of TotalVolume but has no setter that goes through Change, so the dirty
    // flag and the volume hook are seen to here.
    isDirty = true;
    ApplyVolumeChange();
}

void SoundObject::Pause(bool pause, const std::string& pauseSource, float fadeTime) {
    if (isStopped) return;
    if (pause) pauseSources.insert(pauseSource);
    else if (!pauseSources.erase(pauseSource) || !pauseSources.empty()) return;
    EndRoutines();
    pause ? fader.FadeOut(fadeTime) : fader.FadeIn(fadeTime);
    StartRoutine(ElapseFader(fadeTime, [this, pause] { SetIsPaused(pause); }));
}

void SoundObject::Stop(float fadeOut) {
    // A second Stop returns here, so it can't start the fade-out afresh.
    if (std::exchange(isStopped, true)) return;
    EndRoutines();
    fader.FadeOut(fadeOut);
    if (fadeOut > 0 && Owner().IsActive() && !isPaused) StartRoutine(ElapseFader(fadeOut, [this] { StopSound(); }));
    else StopSound();
}

void SoundObject::StopSound() {
    playingTime = 0;
    isPaused = isPlaying = scheduledNextItem = false;
    pauseSources.clear();
}

void SoundObject::DestroyAudioObject() {
    if (!subItem) return;
    EndRoutines();
    isStopped = true;
    if (isPlaying || isPaused) StopSound();
    // Clearing the sub-item before Destroy makes a further call from OnDisable or OnDestroy return
    // at the top.
    SetSubItem(nullptr);
    Owner().Destroy();
}

void SoundObject::EndRoutines() {
    StopAllRoutines();
    // PlayAfter may have been broken off in its wait, and a flag left true would keep OnUpdate
    // from counting the time.
    isDelayed = false;
}

void SoundObject::OnUpdate() {
    if (!subItem || !isPlaying || isPaused) return;
    const SoundItem& item = *subItem->Item;
    // Worked out anew each frame, so that a changed manager, category or item volume reaches
    // sounds already playing.
    SetMasterVolume(item.Category->SoundsManager()->Volume() * item.Volume * item.Category->VolumeTotal());
    if (isDelayed) return;
    playingTime += Time::UnscaledDelta();
    totalPlayingTime += Time::UnscaledDelta();
    if (PlayingDuration > 0 && totalPlayingTime > PlayingDuration) DestroyAudioObject();
}

void SoundObject::OnLateUpdate() {
    if (!subItem) return;
    OverlapIfDue();
    if (IsFinish()) DestroyAudioObject();
    isDirty = false;
}

void SoundObject::OverlapIfDue() {
    const float overlapTime = subItem->Item->OverlapTime;
    // The exchange stands last so that the flag is set only once the overlap is really due; from
    // then on it keeps this sound from starting a second successor.
    if (overlapTime <= 0 || isStopped || playingTime <= overlapTime || std::exchange(scheduledNextItem, true)) return;
    if (IsMusic) SoundsManager::PlayMusic(SoundID());
    else SoundsManager::Play(SoundID(), Pose().Parent());
    Stop(subItem->FadeOut);
}

void SoundObject::OnDisable() { DestroyAudioObject(); }
void SoundObject::OnDestroy() { DestroyAudioObject(); }

}  // namespace Tambrel::Obsolete
