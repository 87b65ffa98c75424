#pragma once
#include "device/sound/AudioSourcePool.h"
#include "device/sound/AudioSourceWrapper.h"
#include "device/sound/SoundDictionaryProvider.h"
#include "engine/loop/Routine.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// Ends sounds once a frame: those that came to their end, were stopped or made way. Until then all of them are in play.
class SoundManager final : public ISoundManager, public IInitializableService {
public:
    // An error without a template for the sources, or without content/SoundConfigsHolder.yaml.
    SoundManager(std::shared_ptr<Engine::Template> sourceWrapperTemplate, int maxSoundsCount,
                 bool silenceNoSoundExceptions);

    ~SoundManager() override;
    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    bool IsSoundEnabled() const override { return isSoundEnabled && !isBlocked; }
    void SetSoundEnabled(bool enabled) override;
    bool IsMusicEnabled() const override { return isMusicEnabled && !isBlocked; }
    void SetMusicEnabled(bool enabled) override;
    void SetBlocked(bool blocked, const std::string& reason) override;

    Handle Play(const std::string& key, const Engine::Vector3& position, OnFinished onFinished) override;
    Handle Play(std::shared_ptr<ISoundConfig> config, const Engine::Vector3& position, OnFinished onFinished) override;
    Handle PlayWithFade(const std::string& key, float volume, float seconds, OnFinished onFinished) override;
    Handle PlayWithFade(std::shared_ptr<ISoundConfig> config, float volume, float seconds,
                        OnFinished onFinished) override;
    bool Stop(Handle sound) override;
    void StopAll() override;
    void StopWithFade(Handle sound, float seconds, Engine::Delegate<> onFadedOut) override;

    void Pause(Handle sound, const std::string& reason) override;
    void Unpause(Handle sound, const std::string& reason) override;
    void PauseAll(const std::string& reason) override;
    void UnpauseAll(const std::string& reason) override;
    void Mute(Handle sound, const std::string& reason) override;
    void Unmute(Handle sound, const std::string& reason) override;
    void MuteAll(const std::string& reason) override;
    void UnmuteAll(const std::string& reason) override;

    void AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config, bool replaceIfExists) override;
    bool ContainsSound(const std::string& key) const override { return sounds.ContainsSound(key); }
    void AddDictionary(const SoundDictionaryProvider::Holder& configHolder) override;
    void RemoveDictionary(const SoundDictionaryProvider::Holder& configHolder) override;

private:
    AudioSourceWrapper* Start(const std::string& key, std::shared_ptr<ISoundConfig> config,
                              const Engine::Vector3& position, OnFinished onFinished);
    void MakeWay(int limit, const std::string& key = {});
    Engine::Routine Run();
    void EndFinishedSounds();
    static AudioSourceWrapper* InPlay(const Handle& sound);
    void ApplySwitchTo(SoundType type);
    void ApplySwitch(AudioSourceWrapper& sound) const;

    const int maxSoundsCount;
    const bool silenceNoSoundExceptions;
    SoundDictionaryProvider sounds;
    AudioSourcePool pool;
    std::vector<std::unique_ptr<AudioSourceWrapper>> activeSounds;  // the newest last
    Engine::RoutineHandle running;

    bool isSoundEnabled = false;  // until the service has started
    bool isMusicEnabled = false;
    bool isBlocked = false;
    Engine::Subscription soundStateChanged;
};

}  // namespace Tambrel
