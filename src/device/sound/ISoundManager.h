#pragma once
#include "device/sound/IAudioSourceWrapper.h"
#include "engine/core/Event.h"
#include "engine/maths/Vector.h"

#include <memory>
#include <optional>
#include <string>

namespace Engine {
class SoundClip;
}

namespace Tambrel {

class InterchangeableSoundConfigsHolder;
class ISoundConfig;

// Plays the sounds of content/SoundConfigsHolder.yaml by their keys.
//
//     wheel = sounds->Play(AudioKeys::Level::GrindIdle);
//     ...
//     sounds->Stop(wheel);
//
// What is asked for plays. Where too much would be heard at once, the newest sound that may be stopped makes way.
// A sound that is over, or never was, can be given to every method here; nothing happens then.
class ISoundManager {
public:
    using Handle = Engine::Ref<IAudioSourceWrapper>;
    // Hears of every end: by itself, stopped, or making way. The handle works for the last time.
    using OnFinished = Engine::Delegate<Handle>;

    virtual ~ISoundManager() = default;

    // The player's two switches. What is switched off plays on unheard. Both read as off while blocked.
    virtual bool IsSoundEnabled() const = 0;
    virtual void SetSoundEnabled(bool enabled) = 0;
    virtual bool IsMusicEnabled() const = 0;
    virtual void SetMusicEnabled(bool enabled) = 0;
    void ToggleSoundAvailability(bool isEnabled) { SetSoundEnabled(isEnabled); }
    // Nothing is heard while an ad shows, also of what starts meanwhile.
    virtual void SetBlocked(bool isBlocked, const std::string& reason = {}) = 0;

    // None when no sound has this key.
    virtual Handle Play(const std::string& key, const Engine::Vector3& position = {}, OnFinished onFinished = {}) = 0;
    // For sounds without a key.
    virtual Handle Play(std::shared_ptr<ISoundConfig> config, const Engine::Vector3& position = {},
                        OnFinished onFinished = {}) = 0;
    Handle Play(std::shared_ptr<Engine::SoundClip> soundClip, const Engine::Vector3& position = {},
                OnFinished onFinished = {});
    // From silence to the volume, 0 to 1.
    virtual Handle PlayWithFade(const std::string& key, float volume, float seconds, OnFinished onFinished = {}) = 0;
    virtual Handle PlayWithFade(std::shared_ptr<ISoundConfig> config, float volume, float seconds,
                                OnFinished onFinished = {}) = 0;
    Handle PlayWithFade(std::shared_ptr<Engine::SoundClip> soundClip, float volume, float seconds,
                        OnFinished onFinished = {});

    // Takes effect within a frame. False when it was over.
    virtual bool Stop(Handle sound) = 0;
    virtual void StopAll() = 0;
    // `onFadedOut` isn't called when the sound ends before that.
    virtual void StopWithFade(Handle sound, float seconds, Engine::Delegate<> onFadedOut = {}) = 0;

    // A sound is paused or muted as long as one reason is left. Without a reason it is so until any is taken back.
    virtual void Pause(Handle sound, const std::string& reason = {}) = 0;
    virtual void Unpause(Handle sound, const std::string& reason = {}) = 0;
    virtual void PauseAll(const std::string& reason = {}) = 0;  // that play now
    virtual void UnpauseAll(const std::string& reason = {}) = 0;
    virtual void Mute(Handle sound, const std::string& reason = {}) = 0;
    virtual void Unmute(Handle sound, const std::string& reason = {}) = 0;
    virtual void MuteAll(const std::string& reason = {}) = 0;  // that play now
    virtual void UnmuteAll(const std::string& reason = {}) = 0;
    void SetMuted(Handle sound, bool isMuted, const std::string& reason = {});
    void SetMutedAll(bool isMuted, const std::string& reason = {});
    void SetIsMutedGlobally(bool isMuted) { SetMutedAll(isMuted); }

    // More sounds while the game runs. One that has the key already stays, unless it is to be replaced.
    virtual void AddSound(const std::string& key, std::shared_ptr<ISoundConfig> config,
                          bool replaceIfExists = false) = 0;
    // `limiter` is how many of it may sound at once.
    void AddSound(const std::string& key, std::shared_ptr<Engine::SoundClip> soundClip, std::optional<int> limiter = {},
                  bool replaceIfExists = false);
    virtual bool ContainsSound(const std::string& key) const = 0;  // not looking at the dictionaries below
    // It gets the key at the first time.
    Handle AddSoundAndPlay(const std::string& key, std::shared_ptr<Engine::SoundClip> soundClip,
                           OnFinished onFinished = {});
    Handle AddSoundAndPlay(const std::string& key, std::shared_ptr<ISoundConfig> config, OnFinished onFinished = {});
    // Whole tables of them, for parts of the game that bring their own. Of equal keys the one added first counts.
    virtual void AddDictionary(const std::shared_ptr<InterchangeableSoundConfigsHolder>& configHolder) = 0;
    virtual void RemoveDictionary(const std::shared_ptr<InterchangeableSoundConfigsHolder>& configHolder) = 0;
};

}  // namespace Tambrel
