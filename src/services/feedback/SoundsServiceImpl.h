#pragma once
#include "services/feedback/ISoundsService.h"

namespace Tambrel {

class IPrefsService;
class ISoundManager;

// Without a sound manager, as in most tests, nothing is heard.
class SoundsServiceImpl final : public ISoundsService {
public:
    SoundsServiceImpl(IPrefsService& prefs, ISoundManager* manager);

    bool IsMusicEnabled() const override;
    void SetMusicEnabled(bool enabled) override;
    bool IsSoundEnabled() const override;
    void SetSoundEnabled(bool enabled) override;

    Engine::Ref<IAudioSourceWrapper> Play(const std::string& key, Engine::Delegate<> onFinished) override;
    void Pause(Engine::Ref<IAudioSourceWrapper> sound) override;
    void Unpause(Engine::Ref<IAudioSourceWrapper> sound) override;
    void Stop(Engine::Ref<IAudioSourceWrapper> sound) override;

    void PauseMusic() override;
    void UnpauseMusic() override;
    void MuteAll(const std::string& reason) override;
    void UnmuteAll(const std::string& reason) override;

private:
    void ApplySwitches();

    IPrefsService& prefs;
    Engine::Ref<ISoundManager> manager;  // goes before the last popup when the game closes
    bool isMusicPaused = false;
};

}  // namespace Tambrel
