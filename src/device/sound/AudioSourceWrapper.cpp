#include "device/sound/AudioSourceWrapper.h"

#include "engine/core/Log.h"

#include <cmath>

using namespace Engine;

namespace Tambrel {

AudioSourceWrapper::AudioSourceWrapper(std::string key, std::shared_ptr<SoundConfig> config, Ref<SoundSource> source,
                                       ISoundManager::OnFinished onFinished)
    : key(std::move(key)),
      config(std::move(config)),
      source(source),
      clip(this->config->GetClip()),
      onFinished(std::move(onFinished)) {
    const SoundValues values = this->config->Values();
    soundType = values.soundType;
    canBeStoppedAutomatically = values.canBeStoppedAutomatically;
    source->group = values.outputGroup;
    source->loop = values.loop;
    source->priority = values.priority;
    source->volume = values.volume;
    source->pitch = values.pitch;
    source->pan = values.stereoPan;
    source->spatialBlend = values.spatialBlend;
    source->dopplerLevel = values.dopplerLevel;
    source->spread = values.spread;
    source->rollOff = values.rolloffMode;
    source->minDistance = values.minDistance;
    source->maxDistance = values.maxDistance;
    BeginWhenLoaded();
}

void AudioSourceWrapper::BeginWhenLoaded() {
    if (hasBegun || !clip.IsOver() || !source) return;
    hasBegun = true;
    if (clip.Status() == TaskStatus::Done) source->clip = clip.Result();
    source->Play();
    if (pauses.IsHeld()) source->Pause();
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
    ApplyMute();
}

void AudioSourceWrapper::Unmute(const std::string& reason) {
    mutes.Remove(reason);
    ApplyMute();
}

void AudioSourceWrapper::SetSwitchedOn(bool on) {
    isSwitchedOn = on;
    ApplyMute();
}

void AudioSourceWrapper::ApplyMute() {
    if (source) source->mute = !isSwitchedOn || mutes.IsHeld();
}

void AudioSourceWrapper::FadeIn(float volume, float seconds) {
    source->volume = 0;
    fade = Fade{.from = 0, .to = volume, .seconds = seconds, .endsSound = false};
}

void AudioSourceWrapper::FadeOut(float seconds, Delegate<> whenFadedOut) {
    if (!source) return;
    if (source->volume == 0) seconds = 0;  // it is silent already
    fade = Fade{.from = source->volume, .to = 0, .seconds = seconds, .endsSound = true};
    onFadedOut = std::move(whenFadedOut);
}

// A paused sound doesn't fade.
void AudioSourceWrapper::Step(float seconds) {
    BeginWhenLoaded();
    if (!fade || !source || !source->IsPlaying()) return;
    fade->passed += seconds;
    const bool isDone = fade->passed >= fade->seconds;
    source->volume = isDone ? fade->to : std::lerp(fade->from, fade->to, fade->passed / fade->seconds);
    if (!isDone) return;
    if (fade->endsSound) isStopped = hasFadedOut = true;
    fade.reset();
}

// One without a clip, or with one that couldn't be loaded, never plays, so it is over as well.
bool AudioSourceWrapper::IsOver() const {
    return isStopped || !source || (hasBegun && !pauses.IsHeld() && !source->IsPlaying());
}

void AudioSourceWrapper::Finish() {
    const auto tell = [](const auto& callback, auto... sound) {
        try {
            callback(sound...);
        } catch (...) {
            Log::Error("At the end of a sound: " + MessageOf(std::current_exception()));
        }
    };
    if (hasFadedOut) tell(onFadedOut);
    tell(onFinished, ISoundManager::Handle(this));
    if (hasBegun && config->ShouldUnloadAfterUse()) config->Unload();
}

}  // namespace Tambrel
