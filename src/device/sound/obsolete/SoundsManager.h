#pragma once
#include "device/sound/obsolete/SoundObject.h"
#include "device/sound/obsolete/SoundsCategory.h"
#include "device/sound/obsolete/StreamingAudioBuffer.h"
#include "engine/sound/SoundListener.h"
#include "framework/singletons/SingletonBehaviour.h"

namespace Tambrel::Obsolete {

// Plays the items of its categories by name. What plays gives its sound object, which is the scene's; null when the
// item is unknown, silent, or refused by its own rules.
class SoundsManager final : public SingletonBehaviour<SoundsManager> {
public:
    static void Describe(Engine::Describer<SoundsManager>& type);

    static SoundObject* Play(const std::string& audioID);  // just in front of the listener
    static SoundObject* Play(const std::string& audioID, Engine::Transform* parentObj);
    static SoundObject* Play(const std::string& audioID, const Engine::Vector3& pos);
    // The volume is the item's own, whatever is given.
    static SoundObject* Play(const std::string& audioID, const Engine::Vector3& worldPosition,
                             Engine::Transform* parentObj, float volume = 1);

    // In place of the music that plays; the item's own values count, whatever is given.
    static SoundObject* PlayMusic(const std::string& audioID, float volume = 1, float delay = 0, float startTime = 0);
    // These three tell whether there was music to do it to.
    static bool StopMusic(float fadeOut);
    static bool PauseMusic(float fadeOut);
    static bool UnpauseMusic(float fadeIn);
    static bool IsMusicPaused();
    static SoundObject* GetCurrentMusic();

    // True when the item was playing anywhere.
    static bool Stop(const std::string& audioID, float fadeOut);
    static bool Stop(const std::string& audioID, const Engine::Transform* parentTransform, float fadeOut);
    static void StopAllSounds(float fadeOut);
    static void PauseCategory(const std::string& categoryName, const std::string& pauseSource);  // with those inside it
    void PauseAllSounds(bool isPaused, const std::string& pauseSource);

    static bool IsPlaying(const std::string& audioID) { return !GetPlayingAudioObjects(audioID).empty(); }
    // Without an id, those of all items.
    static std::vector<SoundObject*> GetPlayingAudioObjects(const std::string& soundID = {},
                                                            bool includePausedAudio = false);
    static std::vector<std::string> GetUsedAudioClipNames();  // of streamed sounds
    static const Engine::SoundListener* GetCurrentAudioListener();

    static void SetCategoryVolume(const std::string& categoryName, float volume);
    static float GetCategoryVolume(const std::string& categoryName);
    float Volume() const { return mainVolume; }
    void SetVolume(float volume);
    bool DisableAudio() const { return audioDisabled; }
    void SetDisableAudio(bool disable);

    void ValidateSounds();  // links categories, items and sub-items to their owners
    SoundsCategory* GetCategory(const std::string& categoryName);
    SoundItem* GetAudioItem(const std::string& audioID);
    SoundObject* PlayAudioItem(SoundItem& item, const Engine::Vector3& worldPosition, Engine::Transform* parentObj);
    SoundObject* PlayAudioSubItem(const SoundsCategory& category, const SoundItem& item, const SoundSubItem& subItem,
                                  const Engine::Vector3& worldPosition, Engine::Transform* parentObj);
    const SoundObject* GetTemplateForSoundType(SoundClipType clipType) const;
    Obsolete::StreamingAudioBuffer& StreamingAudioBuffer();

private:
    void OnUpdate() override;
    void OnPause(bool paused) override { PauseAllSounds(paused, "OnApplicationPause"); }
    void OnDestroy() override;

    SoundItem* FindItemOrWarn(const std::string& audioID);
    static SoundsCategory* FindCategoryOrWarn(const std::string& categoryName);
    static std::optional<Engine::Vector3> BeforeListener();
    static bool MakeRoomFor(const SoundItem& item);
    Engine::Routine PlayOtherSubItems(SoundItem& item, Engine::Vector3 worldPosition,
                                      Engine::Ref<Engine::Transform> parentObj);

    // Set in the template
    Engine::Ref<Engine::SoundListener> audioListenerReference;
    Engine::Ref<Obsolete::StreamingAudioBuffer> streamingAudioBuffer;
    std::vector<SoundsCategory> audioCategories;
    Engine::Ref<SoundSettings> soundSettings;
    Engine::Ref<SoundObject> simpleSoundTemplate, streamingSoundTemplate, nativeSoundTemplate;
    bool playWithZeroVolume = false;
    bool audioDisabled = false;
    float mainVolume = 1;

    Engine::Ref<Engine::SoundListener> currentAudioListener;
    Engine::Ref<SoundObject> currentMusic;
    Engine::Vector3 listenerLastPosition{0};
    double systemTime = -1;  // real seconds since its first frame
};

}  // namespace Tambrel::Obsolete
