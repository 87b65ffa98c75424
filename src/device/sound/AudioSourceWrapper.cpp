/*
 * Runs one sound on a borrowed source: it copies the configuration onto the source, starts it once
 * the clip's loading is over, and then fades, pauses or mutes it. CustomUpdate drives whatever
 * takes time, both the late start and the fades. Stopping and fading out only set flags that
 * IsOver reports; Finish then tells the listeners and may unload the clip. Pauses and mutes are
 * kept with their reasons, so one user's release doesn't undo another's hold.
 */
#include "device/sound/AudioSourceWrapper.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

// The clip is asked of the member, since the parameter has been moved from. For this, config has
// to stay declared before clip.
AudioSourceWrapper::AudioSourceWrapper(std::string key, std::shared_ptr<ISoundConfig> config, Ref<SoundSource> source,
                                       ISoundManager::OnFinished onFinished)
    : key(std::move(key)),
      config(std::move(config)),
      source(source),
      clip(this->config->GetClip()),
      onFinished(std::move(onFinished)) {
    Initialize();
}

void AudioSourceWrapper::Initialize() {
    soundType = config->TypeOfSound();
    canBeStoppedAutomatically = config->CanBeStoppedAutomatically();
    source->group = config->OutputGroup();
    source->loop = config->Loop();
    source->priority = config->Priority();
    source->volume = config->Volume();
    source->pitch = config->Pitch();
    source->pan = config->StereoPan();
    source->spatialBlend = config->SpatialBlend();
    source->dopplerLevel = config->DopplerLevel();
    source->spread = static_cast<float>(config->Spread());
    source->rollOff = config->RolloffMode();
    source->minDistance = config->MinDistance();
    source->maxDistance = config->MaxDistance();
    BeginWhenLoaded();
}

void AudioSourceWrapper::BeginWhenLoaded() {
    if (hasBegun || !clip.IsOver() || !source) return;
    hasBegun = true;
    // A load that failed counts as over too; the source then starts without a clip.
    if (clip.Status() == TaskStatus::Done) source->clip = clip.Result();
    source->Play();
    // A pause asked for while the clip was still loading takes effect here.
    if (pauses.IsHeld()) source->Pause();
}

void AudioSourceWrapper::Play() {
    if (!hasBegun || !source) return;  // it begins by itself when its clip is there
    // Drops the reasons of everyone, not just the caller's.
    pauses = {};
    source->Resume();
    // Resuming helps only a paused source; one that has ended or was stopped has to be started
    // anew.
    if (!source->IsPlaying()) source->Play();
}

void AudioSourceWrapper::Pause(const std::string& reason) {
    pauses.Add(reason);
    if (source) source->Pause();
}

void AudioSourceWrapper::Unpause(const std::string& reason) {
    pauses.Remove(reason);
    if (source && !pauses.IsHeld()) source->Resume();
}

void AudioSourceWrapper::Mute(const std::string& reason) {
    mutes.Add(reason);
    if (source) source->mute = true;
}

// Never silences: its user may have unmuted the source by hand.
void AudioSourceWrapper::Unmute(const std::string& reason) {
    mutes.Remove(reason);
    if (source && isSwitchedOn && !mutes.IsHeld()) source->mute = false;
}

void AudioSourceWrapper::SetSwitchedOn(bool on) {
    isSwitchedOn = on;
    // Switching on again leaves the sound muted while there is still a reason to mute it.
    if (source) source->mute = !isSwitchedOn || mutes.IsHeld();
}

void AudioSourceWrapper::FadeIn(float volume, float seconds) {
    source->volume = 0;
    ChangeSoundOverTime(volume, seconds, false);
}

void AudioSourceWrapper::FadeOut(float seconds, Delegate<> whenFadedOut) {
    if (!source) return;
    if (seconds > 0) onFadedOut.push_back(std::move(whenFadedOut));
    ChangeSoundOverTime(0, seconds, true);
    // True at this point if the volume was already 0, as the fade then ended within the call
    // above.
    if (!hasFadedOut) return;
    // The list is emptied before the calls, so a callback may ask for another fade without
    // disturbing the loop.
    for (const Delegate<>& callback : std::exchange(onFadedOut, {})) callback();  // it was silent already
}

void AudioSourceWrapper::ChangeSoundOverTime(float targetVolume, float duration, bool endsSound) {
    if (duration <= 0) return Log::Error("Fade Duration cannot be less or equal to 0");
    // Starts from the present volume, so a fade that replaces another goes on without a jump.
    fade = Fade{.from = source->volume, .to = targetVolume, .seconds = duration, .endsSound = endsSound};
    if (source->volume != targetVolume) return;
    Log::Warning("Trying to fade to the same volume value");
    EndFade();
}

void AudioSourceWrapper::EndFade() {
    source->volume = fade->to;
    if (fade->endsSound) isStopped = hasFadedOut = true;
    fade.reset();
}

// A paused sound doesn't fade.
void AudioSourceWrapper::CustomUpdate(float deltaTime) {
    BeginWhenLoaded();
    if (!fade || !IsPlaying()) return;
    fade->passed += deltaTime;
    // The last step sets the target itself, however far the time overshoots. Before that, a fade
    // from 0.8 to 0 in 2 seconds stands at 0.6 after half a second, as a quarter of the way is
    // done.
    if (fade->passed >= fade->seconds) EndFade();
    else source->volume = std::lerp(fade->from, fade->to, fade->passed / fade->seconds);
}

// A source that its user has paused by hand stands in the middle of its clip.
bool AudioSourceWrapper::IsDone() const {
    // The source is tested before Time, which would otherwise reach through an empty reference.
    return hasBegun && !pauses.IsHeld() && !IsPlaying() && (!source || Time() <= 0);
}

// One without a clip, or with one that couldn't be loaded, never plays, so it is over as well.
bool AudioSourceWrapper::IsOver() const { return isStopped || !source || IsDone(); }

void AudioSourceWrapper::ResetValues() {
    if (!source) return;
    source->Stop();
    source->clip = nullptr;
    Tweens::Kill(source);  // the next sound has a pitch of its own
}

bool AudioSourceWrapper::IsObjectActive() const { return source && source->Owner().IsActiveSelf(); }

void AudioSourceWrapper::SetObjectState(bool isActive) {
    if (source) source->Owner().SetActive(isActive);
}

std::string AudioSourceWrapper::ToString() const {
    const auto text = [](bool is) { return is ? "True" : "False"; };
    const std::string clipName = source && source->clip ? source->clip->Name() : "null";
    return "[AudioSourceWrapper] clip = " + clipName + "; isPlaying = " + text(IsPlaying()) +
           "; loop = " + text(source && Loop());
}

void AudioSourceWrapper::Finish() {
    const auto tell = [](const auto& callback, auto... sound) {
        // An exception is logged and goes no further, so the remaining listeners are still told
        // and the clip can still be unloaded.
        try {
            callback(sound...);
        } catch (...) {
            Log::Error("At the end of a sound: " + MessageOf(std::current_exception()));
        }
    };
    // A sound that ended before its fade-out was complete doesn't call those who waited for the
    // fade; onFinished is called in either case.
    if (!hasFadedOut) onFadedOut.clear();
    for (const Delegate<>& callback : std::exchange(onFadedOut, {})) tell(callback);
    tell(onFinished, ISoundManager::Handle(this));
    if (hasBegun && config->IsOnDemandAsset() && !config->OnlyManualUnloadOnDemand()) config->UnloadOnDemandAsset();
}

}  // namespace Tambrel
