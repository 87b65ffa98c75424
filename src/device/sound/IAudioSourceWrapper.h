#pragma once
#include "device/sound/ISoundConfig.h"
#include "engine/core/Event.h"

#include <string>

namespace Engine {
class SoundSource;
}

namespace Tambrel {

// One sound in play. Whoever started it keeps a Ref<IAudioSourceWrapper>, which reads as none once the sound is over,
// however it ended.
class IAudioSourceWrapper {
public:
    virtual ~IAudioSourceWrapper() = default;

    // What plays it, for those who bend its pitch or ask how far it is. It plays other sounds later.
    virtual Engine::Ref<Engine::SoundSource> Source() const = 0;
    virtual bool IsValid() const = 0;  // the source is there
    virtual bool IsPlaying() const = 0;
    virtual bool IsDone() const = 0;  // came to its end by itself
    virtual float Time() const = 0;   // seconds into the clip
    virtual const Engine::Delegate<Engine::Ref<IAudioSourceWrapper>>& FinishPlayCallback() const = 0;

    virtual float Volume() const = 0;
    virtual void SetVolume(float volume) = 0;
    virtual bool Loop() const = 0;
    virtual void SetLoop(bool loop) = 0;
    virtual bool IsMuted() const = 0;
    virtual void SetMuted(bool isMuted) = 0;  // whatever the reasons say, until they or the switches change
    virtual bool CanBeStoppedAutomatically() const = 0;
    virtual void SetCanBeStoppedAutomatically(bool can) = 0;
    virtual SoundType TypeOfSound() const = 0;
    virtual void SetTypeOfSound(SoundType type) = 0;

    virtual void Play() = 0;  // from where it is
    // It is paused or muted as long as one reason is left. Without a reason it is so until any is taken back.
    virtual void Pause(const std::string& reason = {}) = 0;
    virtual void Unpause(const std::string& reason = {}) = 0;
    virtual void Mute(const std::string& reason = {}) = 0;
    virtual void Unmute(const std::string& reason = {}) = 0;

    // For the manager and its pool.
    virtual void CustomUpdate(float deltaTime) = 0;
    virtual void ResetValues() = 0;  // the source stops and forgets its clip
    virtual bool IsObjectActive() const = 0;
    virtual void SetObjectState(bool isActive) = 0;

    virtual std::string ToString() const = 0;
};

}  // namespace Tambrel
