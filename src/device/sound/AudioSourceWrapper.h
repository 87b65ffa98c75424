#pragma once
#include "device/sound/HoldReasons.h"
#include "device/sound/ISoundManager.h"
#include "device/sound/SoundConfig.h"

namespace Tambrel {

// One sound from its start to its end, on a source that it has from the pool for as long.
class AudioSourceWrapper final : public Engine::Object, public IAudioSourceWrapper {
public:
    // Plays at once, or as soon as its clip is loaded.
    AudioSourceWrapper(std::string key, std::shared_ptr<SoundConfig> config, Engine::Ref<Engine::SoundSource> source,
                       ISoundManager::OnFinished onFinished);

    Engine::Ref<Engine::SoundSource> Source() const override { return source; }
    const std::string& Key() const { return key; }  // empty for a sound without one
    SoundType TypeOfSound() const { return soundType; }
    bool CanBeStoppedAutomatically() const { return canBeStoppedAutomatically; }

    void Pause(const std::string& reason);
    void Unpause(const std::string& reason);
    void Mute(const std::string& reason);
    void Unmute(const std::string& reason);
    void SetSwitchedOn(bool on);  // with all of its type; unheard while it isn't

    // A new fade takes the place of the one before.
    void FadeIn(float volume, float seconds);
    void FadeOut(float seconds, Engine::Delegate<> onFadedOut);

    void Step(float seconds);
    void Stop() { isStopped = true; }
    bool IsStopped() const { return isStopped; }
    bool IsOver() const;
    // Tells those who wait for its end.
    void Finish();

private:
    struct Fade {
        float from, to, seconds;
        bool endsSound;
        float passed = 0;
    };

    void BeginWhenLoaded();
    void ApplyMute();

    const std::string key;
    const std::shared_ptr<SoundConfig> config;
    const Engine::Ref<Engine::SoundSource> source;
    const Engine::Task<std::shared_ptr<Engine::SoundClip>> clip;
    SoundType soundType;
    bool canBeStoppedAutomatically;
    ISoundManager::OnFinished onFinished;
    Engine::Delegate<> onFadedOut;

    HoldReasons pauses, mutes;
    std::optional<Fade> fade;
    bool isSwitchedOn = true;
    bool hasBegun = false;
    bool isStopped = false;
    bool hasFadedOut = false;
};

}  // namespace Tambrel
