#pragma once
#include "engine/core/Event.h"

#include <string>

namespace Tambrel {

class IAudioSourceWrapper;

// Plays the game's sounds by name, as far as the player wants to hear them.
class ISoundsService {
public:
    virtual ~ISoundsService() = default;

    // The player's switches.
    virtual bool IsMusicEnabled() const = 0;
    virtual void SetMusicEnabled(bool enabled) = 0;
    virtual bool IsSoundEnabled() const = 0;
    virtual void SetSoundEnabled(bool enabled) = 0;

    // None when there is no such sound.
    virtual Engine::Ref<IAudioSourceWrapper> Play(const std::string& key, Engine::Delegate<> onFinished = {}) = 0;
    virtual void Pause(Engine::Ref<IAudioSourceWrapper> sound) = 0;
    virtual void Unpause(Engine::Ref<IAudioSourceWrapper> sound) = 0;
    virtual void Stop(Engine::Ref<IAudioSourceWrapper> sound) = 0;

    // Silence for a while; the player's switch stays as it is.
    virtual void PauseMusic() = 0;
    virtual void UnpauseMusic() = 0;
    virtual void MuteAll(const std::string& reason) = 0;
    virtual void UnmuteAll(const std::string& reason) = 0;
};

}  // namespace Tambrel
