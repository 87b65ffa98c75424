#include "device/sound/SoundManager.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "framework/events/EventDispatcher.h"
#include "framework/scheduling/SharedBehaviour.h"
#include "framework/services/IServiceContainer.h"
#include "framework/state/IStatisticsManager.h"

using namespace Engine;

namespace Tambrel {

SoundManager::SoundManager(std::shared_ptr<Template> sourceWrapperTemplate, int maxSoundsCount,
                           bool silenceNoSoundExceptions)
    : maxSoundsCount(maxSoundsCount),
      silenceNoSoundExceptions(silenceNoSoundExceptions),
      pool(std::move(sourceWrapperTemplate), static_cast<size_t>(std::max(0, maxSoundsCount))) {
    if (!SoundConfigsHolder::DoesInstanceExist()) throw InvalidOperation("There is no valid SoundConfigsHolder object");
    if (const std::optional<SoundDictionary>& preset = SoundConfigsHolder::Instance().presetSoundConfigs) {
        for (const auto& [key, config] : *preset) sounds.AddSound(key, config, false);
    } else {
        Log::Warning("Preset SoundConfigs are not set");
    }
    soundStateChanged = EventDispatcher::Subscribe<ChangeSoundStateEvent>(
        [this](const ChangeSoundStateEvent& change) { SetBlocked(change.IsMuted(), change.Reason()); });
    running = SharedBehaviour::Instance()->StartRoutine(Run());
}

void SoundManager::InitializeService(IServiceContainer& container, OnComplete onComplete, OnError) {
    const auto* statistics = container.GetService<IStatisticsManager>();
    SetSoundEnabled(!statistics || statistics->IsSoundEnabled());
    SetMusicEnabled(!statistics || statistics->IsMusicEnabled());
    onComplete();
    sounds.Preload();
}

SoundManager::~SoundManager() { running.Stop(); }

SoundManager::Handle SoundManager::Play(const std::string& key, const Vector3& position, OnFinished onFinished) {
    return Start(key, sounds.GetSoundConfig(key), position, std::move(onFinished));
}

SoundManager::Handle SoundManager::Play(std::shared_ptr<ISoundConfig> config, const Vector3& position,
                                        OnFinished onFinished) {
    return Start({}, std::move(config), position, std::move(onFinished));
}

static AudioSourceWrapper* FadeIn(AudioSourceWrapper* sound, float volume, float seconds) {
    if (sound) sound->FadeIn(volume, seconds);
    return sound;
}

SoundManager::Handle SoundManager::PlayWithFade(const std::string& key, float volume, float seconds,
                                                OnFinished onFinished) {
    return FadeIn(Start(key, sounds.GetSoundConfig(key), {}, std::move(onFinished)), volume, seconds);
}

SoundManager::Handle SoundManager::PlayWithFade(std::shared_ptr<ISoundConfig> config, float volume, float seconds,
                                                OnFinished onFinished) {
    return FadeIn(Start({}, std::move(config), {}, std::move(onFinished)), volume, seconds);
}

AudioSourceWrapper* SoundManager::Start(const std::string& key, std::shared_ptr<ISoundConfig> config,
                                        const Vector3& position, OnFinished onFinished) {
    MakeWay(maxSoundsCount);
    if (const int limit = sounds.GetSoundLimit(key); limit > 0 && !key.empty()) MakeWay(limit, key);
    if (!config) {
        if (silenceNoSoundExceptions) return nullptr;
        throw KeyMissing("Sound with key " + key + " not found");
    }
    if (!config->IsValidConfig() && !silenceNoSoundExceptions) {
        throw InvalidOperation(key.empty() ? "SoundConfig is invalid"
                                           : "SoundConfig with key " + key + " has no sound");
    }

    const Ref<SoundSource> source = pool.GetAudioSource();
    if (!source) return nullptr;
    source->Pose().SetPosition(position);
    AudioSourceWrapper& sound = *activeSounds.emplace_back(
        std::make_unique<AudioSourceWrapper>(key, std::move(config), source, std::move(onFinished)));
    ApplySwitch(sound);
    return &sound;
}

// Stops the newest sound that may be stopped when there are as many as may be heard at once, all in all or of one key.
void SoundManager::MakeWay(int limit, const std::string& key) {
    int count = 0;
    AudioSourceWrapper* newest = nullptr;
    for (const auto& sound : activeSounds) {
        if (sound->IsStopped() || (!key.empty() && sound->Key() != key)) continue;
        ++count;
        if (sound->CanBeStoppedAutomatically()) newest = sound.get();
    }
    if (count >= limit && newest) newest->Stop();
}

Routine SoundManager::Run() {
    while (true) {
        EndFinishedSounds();
        co_await WaitFrame();
    }
}

void SoundManager::EndFinishedSounds() {
    std::vector<std::unique_ptr<AudioSourceWrapper>> finished;
    for (auto& sound : activeSounds) {
        sound->CustomUpdate(Time::UnscaledDelta());
        if (sound->IsOver()) finished.push_back(std::move(sound));
    }
    std::erase(activeSounds, nullptr);
    // Those who hear of it may start and stop others.
    for (const auto& sound : finished) {
        sound->Finish();
        pool.DisposeSource(*sound);
    }
}

// Null once the sound is over.
AudioSourceWrapper* SoundManager::InPlay(const Handle& sound) { return dynamic_cast<AudioSourceWrapper*>(sound.Get()); }

bool SoundManager::Stop(Handle sound) {
    AudioSourceWrapper* playing = InPlay(sound);
    const auto isIt = [playing](const auto& active) { return active.get() == playing; };
    if (!playing || std::ranges::none_of(activeSounds, isIt)) return false;  // also while its end is told
    playing->Stop();
    return true;
}

void SoundManager::StopAll() {
    for (const auto& sound : activeSounds) sound->Stop();
}

void SoundManager::StopWithFade(Handle sound, float seconds, Delegate<> onFadedOut) {
    if (!sound.IsSet()) return Log::Error("StopSoundWithFade error. Wrapper is null");
    if (AudioSourceWrapper* playing = InPlay(sound)) playing->FadeOut(seconds, std::move(onFadedOut));
}

void SoundManager::Pause(Handle sound, const std::string& reason) {
    if (AudioSourceWrapper* playing = InPlay(sound)) playing->Pause(reason);
}

void SoundManager::Unpause(Handle sound, const std::string& reason) {
    if (AudioSourceWrapper* playing = InPlay(sound)) playing->Unpause(reason);
}

void SoundManager::PauseAll(const std::string& reason) {
    for (const auto& sound : activeSounds) sound->Pause(reason);
}

void SoundManager::UnpauseAll(const std::string& reason) {
    for (const auto& sound : activeSounds) sound->Unpause(reason);
}

void SoundManager::Mute(Handle sound, const std::string& reason) {
    if (AudioSourceWrapper* playing = InPlay(sound)) playing->Mute(reason);
}

void SoundManager::Unmute(Handle sound, const std::string& reason) {
    if (AudioSourceWrapper* playing = InPlay(sound)) playing->Unmute(reason);
}

void SoundManager::MuteAll(const std::string& reason) {
    for (const auto& sound : activeSounds) sound->Mute(reason);
}

// The reason goes also from sounds that are switched off, or music that was off during an ad would stay mute for good.
void SoundManager::UnmuteAll(const std::string& reason) {
    for (const auto& sound : activeSounds) sound->Unmute(reason);
}

void SoundManager::SetBlocked(bool blocked, const std::string& reason) {
    isBlocked = blocked;
    for (const auto& sound : activeSounds) ApplySwitch(*sound);
    SetMutedAll(blocked, reason);
}

void SoundManager::SetSoundEnabled(bool enabled) {
    isSoundEnabled = enabled;
    ApplySwitchTo(SoundType::Common);
}

void SoundManager::SetMusicEnabled(bool enabled) {
    isMusicEnabled = enabled;
    ApplySwitchTo(SoundType::Music);
}

// The switch also takes the place of a mute without a reason.
void SoundManager::ApplySwitchTo(SoundType type) {
    for (const auto& sound : activeSounds) {
        if (sound->TypeOfSound() != type) continue;
        ApplySwitch(*sound);
        sound->Unmute({});
    }
}

void SoundManager::ApplySwitch(AudioSourceWrapper& sound) const {
    sound.SetSwitchedOn(sound.TypeOfSound() == SoundType::Music ? IsMusicEnabled() : IsSoundEnabled());
}

void SoundManager::AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config, bool replaceIfExists) {
    sounds.AddSound(key, std::move(config), replaceIfExists);
}

void SoundManager::AddDictionary(const SoundDictionaryProvider::Holder& configHolder) {
    sounds.AddDictionary(configHolder);
}

void SoundManager::RemoveDictionary(const SoundDictionaryProvider::Holder& configHolder) {
    sounds.RemoveDictionary(configHolder);
}

}  // namespace Tambrel
