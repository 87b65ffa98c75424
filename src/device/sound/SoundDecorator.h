/*
 * Stands in front of the real sound manager: a call goes on to it with the same arguments and
 * comes back with its result. The way there is Manager(), so calls throw as long as OnWake hasn't
 * made the manager, and waking has to come before InitializeService too. The shorthands of
 * ISoundManager aren't repeated here; they call the virtual methods below and so reach the same
 * manager.
 */
#pragma once
#include "device/sound/ISoundManager.h"
#include "engine/resources/Template.h"
#include "framework/singletons/SingletonBehaviour.h"
#include "framework/startup/IInitializableService.h"

namespace Tambrel {

// The name is enough for the unique_ptr below, as long as constructor and destructor are defined
// where the class is complete.
class SoundManager;

// The sound service as the start-up queue knows it: its template has the settings, and a SoundManager does the work.
// It goes with the scene when the game closes, so whoever sounds at their own end keeps a Ref to it.
class SoundDecorator final : public SingletonBehaviour<SoundDecorator>,
                             public ISoundManager,
                             public IInitializableService {
public:
    static void Describe(Engine::Describer<SoundDecorator>& type);
    SoundDecorator();
    ~SoundDecorator() override;

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;

    using ISoundManager::AddSound, ISoundManager::Play, ISoundManager::PlayWithFade;
    // Even a plain question like this throws without a manager, rather than reading as off.
    bool IsSoundEnabled() const override { return Manager().IsSoundEnabled(); }
    void SetSoundEnabled(bool enabled) override { Manager().SetSoundEnabled(enabled); }
    bool IsMusicEnabled() const override { return Manager().IsMusicEnabled(); }
    void SetMusicEnabled(bool enabled) override { Manager().SetMusicEnabled(enabled); }
    void SetBlocked(bool isBlocked, const std::string& reason) override { Manager().SetBlocked(isBlocked, reason); }
    // The overrides have no default arguments, those stand in ISoundManager. Play(key) alone
    // therefore works through an ISoundManager, but not through a SoundDecorator, which wants all
    // three.
    Handle Play(const std::string& key, const Engine::Vector3& position, OnFinished onFinished) override {
        return Manager().Play(key, position, onFinished);
    }
    Handle Play(std::shared_ptr<ISoundConfig> config, const Engine::Vector3& position, OnFinished onFinished) override {
        return Manager().Play(config, position, onFinished);
    }
    Handle PlayWithFade(const std::string& key, float volume, float seconds, OnFinished onFinished) override {
        return Manager().PlayWithFade(key, volume, seconds, onFinished);
    }
    Handle PlayWithFade(std::shared_ptr<ISoundConfig> config, float volume, float seconds,
                        OnFinished onFinished) override {
        return Manager().PlayWithFade(config, volume, seconds, onFinished);
    }
    // The handle goes on unchecked, also one that is over; the answer is the manager's.
    bool Stop(Handle sound) override { return Manager().Stop(sound); }
    void StopAll() override { Manager().StopAll(); }
    void StopWithFade(Handle sound, float seconds, Engine::Delegate<> onFadedOut) override {
        Manager().StopWithFade(sound, seconds, onFadedOut);
    }
    void Pause(Handle sound, const std::string& reason) override { Manager().Pause(sound, reason); }
    void Unpause(Handle sound, const std::string& reason) override { Manager().Unpause(sound, reason); }
    void PauseAll(const std::string& reason) override { Manager().PauseAll(reason); }
    void UnpauseAll(const std::string& reason) override { Manager().UnpauseAll(reason); }
    void Mute(Handle sound, const std::string& reason) override { Manager().Mute(sound, reason); }
    void Unmute(Handle sound, const std::string& reason) override { Manager().Unmute(sound, reason); }
    void MuteAll(const std::string& reason) override { Manager().MuteAll(reason); }
    void UnmuteAll(const std::string& reason) override { Manager().UnmuteAll(reason); }
    // Whether a known key is kept or replaced is settled by the manager; nothing is stored here.
    void AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config, bool replaceIfExists) override {
        Manager().AddSound(key, config, replaceIfExists);
    }
    // AddSoundAndPlay with a clip asks this first, then comes back through AddSound, if the key is
    // new, and Play.
    bool ContainsSound(const std::string& key) const override { return Manager().ContainsSound(key); }
    void AddDictionary(const std::shared_ptr<InterchangeableSoundConfigsHolder>& configHolder) override {
        Manager().AddDictionary(configHolder);
    }
    void RemoveDictionary(const std::shared_ptr<InterchangeableSoundConfigsHolder>& configHolder) override {
        Manager().RemoveDictionary(configHolder);
    }

private:
    void OnWake() override;
    // Const, and yet it gives a manager that can be changed: a unique_ptr doesn't pass its
    // constness on. That lets the const questions and the other calls share it.
    ISoundManager& Manager() const;  // an error when it couldn't be made

    // Set in the template
    std::shared_ptr<Engine::Template> sourceWrapperTemplate;  // of each source in the pool
    // Handed to the manager when OnWake makes it, like the settings around it.
    int maxSoundsCount = 10;                                  // so many may be heard at once
    bool silenceNoSoundExceptions = true;                     // a sound that isn't there is no error

    // Empty until OnWake, and deleted together with this object.
    std::unique_ptr<SoundManager> soundManager;
};

}  // namespace Tambrel
