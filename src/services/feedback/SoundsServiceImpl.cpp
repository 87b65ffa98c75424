#include "services/feedback/SoundsServiceImpl.h"

#include "device/sound/ISoundManager.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

SoundsServiceImpl::SoundsServiceImpl(IPrefsService& prefs, ISoundManager* manager) : prefs(prefs), manager(manager) {
    ApplySwitches();
}

bool SoundsServiceImpl::IsMusicEnabled() const { return prefs.GetBool(PrefsKeys::Sounds::MusicEnabled, true); }
bool SoundsServiceImpl::IsSoundEnabled() const { return prefs.GetBool(PrefsKeys::Sounds::SoundEnabled, true); }

void SoundsServiceImpl::SetMusicEnabled(bool enabled) {
    prefs.SetBool(PrefsKeys::Sounds::MusicEnabled, enabled);
    ApplySwitches();
}

void SoundsServiceImpl::SetSoundEnabled(bool enabled) {
    prefs.SetBool(PrefsKeys::Sounds::SoundEnabled, enabled);
    ApplySwitches();
}

void SoundsServiceImpl::ApplySwitches() {
    if (!manager) return;
    manager->SetMusicEnabled(IsMusicEnabled() && !isMusicPaused);
    manager->SetSoundEnabled(IsSoundEnabled());
}

Ref<IAudioSourceWrapper> SoundsServiceImpl::Play(const std::string& key, Delegate<> onFinished) {
    if (!manager) return nullptr;
    if (!onFinished) return manager->Play(key);
    return manager->Play(key, {}, [onFinished](ISoundManager::Handle) { onFinished(); });
}

void SoundsServiceImpl::Pause(Ref<IAudioSourceWrapper> sound) {
    if (manager) manager->Pause(sound);
}
void SoundsServiceImpl::Unpause(Ref<IAudioSourceWrapper> sound) {
    if (manager) manager->Unpause(sound);
}
void SoundsServiceImpl::Stop(Ref<IAudioSourceWrapper> sound) {
    if (manager) manager->Stop(sound);
}

void SoundsServiceImpl::PauseMusic() {
    isMusicPaused = true;
    ApplySwitches();
}
void SoundsServiceImpl::UnpauseMusic() {
    isMusicPaused = false;
    ApplySwitches();
}
void SoundsServiceImpl::MuteAll(const std::string& reason) {
    if (manager) manager->MuteAll(reason);
}
void SoundsServiceImpl::UnmuteAll(const std::string& reason) {
    if (manager) manager->UnmuteAll(reason);
}

}  // namespace Tambrel
