#include "device/sound/SoundManager.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "framework/events/EventDispatcher.h"
#include "framework/scheduling/SharedBehaviour.h"
#include "framework/services/IServiceContainer.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/IStatisticsManager.h"

using namespace Engine;

namespace Tambrel {

void SoundManager::Describe(Describer<SoundManager>& type) { InitQueueService<ISoundManager>(type, 21); }
ENGINE_REGISTER(SoundManager);

void SoundManager::InitializeService(IServiceContainer& container, OnComplete onComplete, OnError) {
    settings = Resources::Load<SoundConfigsHolder>(ClassOf<SoundConfigsHolder>().Name());
    if (!settings) throw InvalidOperation("There is no valid SoundConfigsHolder object");
    sounds = settings->presetSoundConfigs;
    pool.Prepare(static_cast<size_t>(std::max(0, settings->maxSoundsCount)));

    if (const auto* statistics = container.GetService<IStatisticsManager>()) {
        isSoundEnabled = statistics->IsSoundEnabled();
        isMusicEnabled = statistics->IsMusicEnabled();
    }
    soundStateChanged = EventDispatcher::Subscribe<ChangeSoundStateEvent>([this](const ChangeSoundStateEvent& change) {
        if (change.isMuted) MuteAll(change.reason);
        else UnmuteAll(change.reason);
    });
    for (const auto& [key, config] : sounds) {
        if (config && config->ShouldBePreloaded()) config->GetClip();
    }
    running = SharedBehaviour::Instance()->StartRoutine(Run());
    onComplete();
}

SoundManager::~SoundManager() { running.Stop(); }

SoundManager::Handle SoundManager::Play(const std::string& key, const Vector3& position, OnFinished onFinished) {
    return Start(key, Find(key), position, std::move(onFinished));
}

SoundManager::Handle SoundManager::Play(std::shared_ptr<SoundConfig> config, const Vector3& position,
                                        OnFinished onFinished) {
    return Start({}, std::move(config), position, std::move(onFinished));
}

static AudioSourceWrapper* FadeIn(AudioSourceWrapper* sound, float volume, float seconds) {
    if (sound) sound->FadeIn(volume, seconds);
    return sound;
}

SoundManager::Handle SoundManager::PlayWithFade(const std::string& key, float volume, float seconds,
                                                OnFinished onFinished) {
    return FadeIn(Start(key, Find(key), {}, std::move(onFinished)), volume, seconds);
}

SoundManager::Handle SoundManager::PlayWithFade(std::shared_ptr<SoundConfig> config, float volume, float seconds,
                                                OnFinished onFinished) {
    return FadeIn(Start({}, std::move(config), {}, std::move(onFinished)), volume, seconds);
}

AudioSourceWrapper* SoundManager::Start(const std::string& key, std::shared_ptr<SoundConfig> config,
                                        const Vector3& position, OnFinished onFinished) {
    if (!config) {
        Complain("Sound with key " + key + " not found");
        return nullptr;
    }
    if (!config->HasClip()) {
        Complain(key.empty() ? "SoundConfig is invalid" : "SoundConfig with key " + key + " has no sound");
    }

    // Its own kind first: the sound that goes there may be room enough.
    if (!key.empty()) MakeWay(config->Values().soundLimit, key);
    MakeWay(settings->maxSoundsCount);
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
    if (limit > 0 && count >= limit && newest) newest->Stop();
}

// Content that is missing is our mistake, but players would rather go on without the sound.
void SoundManager::Complain(const std::string& message) const {
    if (!settings->silenceNoSoundExceptions) throw KeyMissing(message);
    Log::Warning(message);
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
        sound->Step(Time::UnscaledDelta());
        if (sound->IsOver()) finished.push_back(std::move(sound));
    }
    std::erase(activeSounds, nullptr);
    // Those who hear of it may start and stop others.
    for (const auto& sound : finished) {
        sound->Finish();
        if (SoundSource* source = sound->Source().Get()) pool.DisposeSource(*source);
    }
}

// Null once the sound is over.
AudioSourceWrapper* SoundManager::InPlay(const Handle& sound) { return dynamic_cast<AudioSourceWrapper*>(sound.Get()); }

bool SoundManager::Stop(Handle sound) {
    AudioSourceWrapper* playing = InPlay(sound);
    if (playing) playing->Stop();
    return playing != nullptr;
}

void SoundManager::StopAll() {
    for (const auto& sound : activeSounds) sound->Stop();
}

void SoundManager::StopWithFade(Handle sound, float seconds, Delegate<> onFadedOut) {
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
    mutesOfAll.Add(reason);
    ApplySwitches();
}

void SoundManager::UnmuteAll(const std::string& reason) {
    mutesOfAll.Remove(reason);
    for (const auto& sound : activeSounds) sound->Unmute(reason);
    ApplySwitches();
}

void SoundManager::SetSoundEnabled(bool enabled) {
    isSoundEnabled = enabled;
    ApplySwitches();
}

void SoundManager::SetMusicEnabled(bool enabled) {
    isMusicEnabled = enabled;
    ApplySwitches();
}

void SoundManager::ApplySwitches() {
    for (const auto& sound : activeSounds) ApplySwitch(*sound);
}

void SoundManager::ApplySwitch(AudioSourceWrapper& sound) const {
    const bool isEnabled = sound.TypeOfSound() == SoundType::Music ? isMusicEnabled : isSoundEnabled;
    sound.SetSwitchedOn(isEnabled && !mutesOfAll.IsHeld());
}

std::shared_ptr<SoundConfig> SoundManager::Find(const std::string& key) const {
    if (const auto* config = sounds.Find(key)) return *config;
    for (const auto& dictionary : dictionaries) {
        if (const auto* config = dictionary->presetSoundConfigs.Find(key)) return *config;
    }
    return nullptr;
}

void SoundManager::AddSound(const std::string& key, std::shared_ptr<SoundConfig> config, bool replaceIfExists) {
    if (replaceIfExists || !sounds.Contains(key)) sounds[key] = std::move(config);
}

SoundManager::Handle SoundManager::AddSoundAndPlay(const std::string& key, std::shared_ptr<SoundClip> clip,
                                                   OnFinished onFinished) {
    if (!ContainsSound(key)) AddSound(key, std::make_shared<SoundConfig>(std::move(clip)), false);
    return Play(key, {}, std::move(onFinished));
}

void SoundManager::AddDictionary(std::shared_ptr<SoundDictionary> dictionary) {
    if (!dictionary) throw ArgumentMissing("dictionary");
    const bool isKnown = std::ranges::find(dictionaries, dictionary) != dictionaries.end();
    if (!isKnown) dictionaries.push_back(std::move(dictionary));
}

void SoundManager::RemoveDictionary(const std::shared_ptr<SoundDictionary>& dictionary) {
    std::erase(dictionaries, dictionary);
}

void SoundManager::AddSound(const std::string& key, std::shared_ptr<SoundClip> soundClip, std::optional<int> limiter,
                            bool replaceIfExists) {
    AddSound(key, std::make_shared<SoundConfig>(std::move(soundClip), SoundValues{.soundLimit = limiter.value_or(-1)}),
             replaceIfExists);
}

}  // namespace Tambrel
