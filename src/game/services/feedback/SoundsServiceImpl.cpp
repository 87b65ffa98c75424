/*
 * Plays sounds and music through the sound manager and keeps the player's two switches in the
 * preferences. Without a manager nothing sounds, but the switches can still be read and saved.
 * Music changes in steps: PlayMusic notes the wanted tune and fades out the old one, then
 * BeginMusic starts the new one and SwellMusic raises its volume.
 */
#include "game/services/feedback/SoundsServiceImpl.h"

#include "device/sound/ISoundManager.h"
#include "engine/sound/SoundSource.h"
#include "engine/tweens/Tweens.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

SoundsServiceImpl::SoundsServiceImpl(IPrefsService& prefs, ISoundManager* manager) : prefs(prefs), manager(manager) {
    ApplySwitches();
}

// Both switches count as on until the player has saved a choice.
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

// A pause is kept apart from the saved switch, so unpausing can't turn on music that the player
// has turned off. Call this after a change to either.
void SoundsServiceImpl::ApplySwitches() {
    if (!manager) return;
    manager->SetMusicEnabled(IsMusicEnabled() && !isMusicPaused);
    manager->SetSoundEnabled(IsSoundEnabled());
}

// Returns null without a manager, and onFinished is then not called.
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

// Asking again for the wanted tune does nothing while there is music, so it doesn't restart. If
// the last attempt gave no music, the same key tries again.
void SoundsServiceImpl::PlayMusic(const std::string& key) {
    constexpr float fadeSeconds = 0.8f;
    if (!manager || (music && key == wantedMusic)) return;
    wantedMusic = key;
    if (!music) return BeginMusic();
    // BeginMusic reads wantedMusic only when the fade ends, so a tune asked for in the meantime is
    // the one that starts.
    manager->StopWithFade(music, fadeSeconds, [this] {
        // The position belongs to playingMusic, since wantedMusic already names the next tune. It
        // must be saved before BeginMusic replaces both music and playingMusic.
        musicPositions[playingMusic] = music->Source()->Position();
        BeginMusic();
    });
}

void SoundsServiceImpl::BeginMusic() {
    playingMusic = wantedMusic;
    music = manager->Play(playingMusic);
    if (!music) return;
    // A tune that was faded out earlier goes on from where it was left.
    music->Source()->SetPosition(musicPositions[playingMusic]);
    // Read the full volume before SwellMusic sets it to 0, or the tune would swell to silence.
    musicVolume = music->Source()->volume;
    SwellMusic();
}

// It comes in the middle of a tune.
void SoundsServiceImpl::SwellMusic() {
    constexpr float seconds = 1;
    const Ref<SoundSource> source = music->Source();
    // An earlier swell that still runs would fight with the new one over the volume.
    Tweens::Kill(source);
    source->volume = 0;
    Tweens::For(source).To(&SoundSource::volume, musicVolume, seconds);
}

void SoundsServiceImpl::PauseMusic() {
    isMusicPaused = true;
    ApplySwitches();
}
void SoundsServiceImpl::UnpauseMusic() {
    isMusicPaused = false;
    ApplySwitches();
    // While the old tune fades out for another one the two names differ, and a swell would work
    // against that fade.
    if (music && playingMusic == wantedMusic) SwellMusic();
}
void SoundsServiceImpl::MuteAll(const std::string& reason) {
    if (manager) manager->MuteAll(reason);
}
void SoundsServiceImpl::UnmuteAll(const std::string& reason) {
    if (manager) manager->UnmuteAll(reason);
}

}  // namespace Tambrel
