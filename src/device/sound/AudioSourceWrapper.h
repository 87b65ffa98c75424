#pragma once
#include "device/sound/ISoundConfig.h"
#include "device/sound/ISoundManager.h"

#include <string>
#include <vector>

namespace Tambrel {

// Why something is paused or muted. It is held until the last reason is taken back; a hold without a reason lets go as
// soon as any is taken back and none is left.
class HoldReasons {
public:
    void Add(const std::string& reason) {
        if (!reason.empty()) reasons.push_back(reason);
        isHeld = true;
    }
    void Remove(const std::string& reason) {
        std::erase(reasons, reason);
        isHeld = !reasons.empty();
    }
    bool IsHeld() const { return isHeld; }

private:
    std::vector<std::string> reasons;
    bool isHeld = false;
};

// One sound from its start to its end, on a source that it has from the pool for as long.
class AudioSourceWrapper final : public Engine::Object, public IAudioSourceWrapper {
public:
    // Plays at once, or as soon as its clip is loaded.
    AudioSourceWrapper(std::string key, std::shared_ptr<ISoundConfig> config, Engine::Ref<Engine::SoundSource> source,
                       ISoundManager::OnFinished onFinished);

    Engine::Ref<Engine::SoundSource> Source() const override { return source; }
    bool IsValid() const override { return static_cast<bool>(source); }
    bool IsPlaying() const override { return source && source->IsPlaying(); }
    bool IsDone() const override;
    float Time() const override { return source->Position(); }
    const ISoundManager::OnFinished& FinishPlayCallback() const override { return onFinished; }

    float Volume() const override { return source->volume; }
    void SetVolume(float volume) override { source->volume = volume; }
    bool Loop() const override { return source->loop; }
    void SetLoop(bool loop) override { source->loop = loop; }
    bool IsMuted() const override { return source->mute; }
    void SetMuted(bool isMuted) override { source->mute = isMuted; }
    bool CanBeStoppedAutomatically() const override { return canBeStoppedAutomatically; }
    void SetCanBeStoppedAutomatically(bool can) override { canBeStoppedAutomatically = can; }
    SoundType TypeOfSound() const override { return soundType; }
    void SetTypeOfSound(SoundType type) override { soundType = type; }

    void Play() override;
    void Pause(const std::string& reason) override;
    void Unpause(const std::string& reason) override;
    void Mute(const std::string& reason) override;
    void Unmute(const std::string& reason) override;

    void CustomUpdate(float deltaTime) override;
    void ResetValues() override;
    bool IsObjectActive() const override;
    void SetObjectState(bool isActive) override;
    std::string ToString() const override;

    const std::string& Key() const { return key; }  // empty for a sound without one
    void SetSwitchedOn(bool on);                    // with all of its type; unheard while it isn't

    // A new fade takes the place of the one before. Whoever asked for either hears of the end.
    void FadeIn(float volume, float seconds);
    void FadeOut(float seconds, Engine::Delegate<> onFadedOut);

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

    void Initialize();
    void ChangeSoundOverTime(float targetVolume, float duration, bool endsSound);
    void EndFade();
    void BeginWhenLoaded();

    const std::string key;
    const std::shared_ptr<ISoundConfig> config;
    const Engine::Ref<Engine::SoundSource> source;
    const Engine::Task<std::shared_ptr<Engine::SoundClip>> clip;
    SoundType soundType;
    bool canBeStoppedAutomatically;
    ISoundManager::OnFinished onFinished;
    std::vector<Engine::Delegate<>> onFadedOut;

    HoldReasons pauses, mutes;
    std::optional<Fade> fade;
    bool isSwitchedOn = true;
    bool hasBegun = false;
    bool isStopped = false;
    bool hasFadedOut = false;
};

}  // namespace Tambrel
