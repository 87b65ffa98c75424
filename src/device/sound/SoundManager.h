#pragma once
#include "device/sound/AudioSourcePool.h"
#include "device/sound/AudioSourceWrapper.h"
#include "device/sound/SoundDictionary.h"
#include "engine/loop/Routine.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// Ends sounds once a frame: those that came to their end, were stopped or made way. Until then all of them are in play.
class SoundManager final : public ISoundManager, public IInitializableService {
public:
    static void Describe(Engine::Describer<SoundManager>& type);

    ~SoundManager() override;
    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    bool IsSoundEnabled() const override { return isSoundEnabled; }
    void SetSoundEnabled(bool enabled) override;
    bool IsMusicEnabled() const override { return isMusicEnabled; }
    void SetMusicEnabled(bool enabled) override;

    Handle Play(const std::string& key, const Engine::Vector3& position, OnFinished onFinished) override;
    Handle Play(std::shared_ptr<SoundConfig> config, const Engine::Vector3& position, OnFinished onFinished) override;
    Handle PlayWithFade(const std::string& key, float volume, float seconds, OnFinished onFinished) override;
    Handle PlayWithFade(std::shared_ptr<SoundConfig> config, float volume, float seconds,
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

    void AddSound(const std::string& key, std::shared_ptr<SoundConfig> config, bool replaceIfExists) override;
    void AddSound(const std::string& key, std::shared_ptr<Engine::SoundClip> soundClip, std::optional<int> limiter,
                  bool replaceIfExists) override;
    bool ContainsSound(const std::string& key) const override { return sounds.Contains(key); }
    Handle AddSoundAndPlay(const std::string& key, std::shared_ptr<Engine::SoundClip> clip,
                           OnFinished onFinished) override;
    void AddDictionary(std::shared_ptr<SoundDictionary> dictionary) override;
    void RemoveDictionary(const std::shared_ptr<SoundDictionary>& dictionary) override;

private:
    std::shared_ptr<SoundConfig> Find(const std::string& key) const;
    AudioSourceWrapper* Start(const std::string& key, std::shared_ptr<SoundConfig> config,
                              const Engine::Vector3& position, OnFinished onFinished);
    void MakeWay(int limit, const std::string& key = {});
    void Complain(const std::string& message) const;
    Engine::Routine Run();
    void EndFinishedSounds();
    static AudioSourceWrapper* InPlay(const Handle& sound);
    void ApplySwitches();
    void ApplySwitch(AudioSourceWrapper& sound) const;

    std::shared_ptr<SoundConfigsHolder> settings;
    Engine::Dictionary<std::string, std::shared_ptr<SoundConfig>> sounds;
    std::vector<std::shared_ptr<SoundDictionary>> dictionaries;

    AudioSourcePool pool;
    std::vector<std::unique_ptr<AudioSourceWrapper>> activeSounds;  // the newest last
    Engine::RoutineHandle running;

    bool isSoundEnabled = true;
    bool isMusicEnabled = true;
    HoldReasons mutesOfAll;
    Engine::Subscription soundStateChanged;
};

}  // namespace Tambrel
