#pragma once
#include "engine/core/Ref.h"
#include "engine/sound/SoundClip.h"
#include "framework/links/AssetLink.h"

// The older sound system: categories of named items, each with variants to pick from. Nothing in the game uses it; new
// code plays sounds through ISoundManager. SoundsManager.h is the way in.
namespace Tambrel::Obsolete {

class SoundSettings;
class SoundsManager;
struct SoundItem;
struct SoundsCategory;

ENGINE_ENUM(SoundLoopMode, int, DoNotLoop = 0, LoopSubitem = 1, LoopSequence = 2)
ENGINE_ENUM(SoundPickSubItemMode, int, Disabled = 0, Random = 1, RandomNotSameTwice = 2, Sequence = 3,
            Simultaneously = 4)
ENGINE_ENUM(SoundClipType, int, Unknown = 0, Clip = 1, StreamingClip = 2, Native = 3)

struct SoundUtility {
    static float TransformPitch(float pitchSemiTones);  // to a factor of speed
};

// One variant of a sound. Times are seconds, pitches semitones.
struct SoundSubItem {
    static void Describe(Engine::Describer<SoundSubItem>& type);

    std::string Name() const;  // the link's; of a clip without one, its own
    SoundClipType SubItemType() const;
    void SetSubItemType(SoundClipType) {}  // the clip alone decides
    std::shared_ptr<Engine::SoundClip> Clip();
    void SetClip(const std::shared_ptr<Engine::Asset>& asset);
    float GetPitch() const;  // drawn anew each time

    std::shared_ptr<Engine::SoundClip> clip;  // without it, the link's is streamed
    AssetLink clipref;
    float Probability = 1;  // a weight
    float Volume = 1, PitchShift = 0, Pan2D = 0, Delay = 0;
    float RandomPitch = 0, RandomVolume = 0, RandomDelay = 0;
    float FadeIn = 0, FadeOut = 0;
    bool AndroidIsStreaming = false;

    SoundItem* Item = nullptr;
    float SummedProbability = -1;  // the share of this one and all before it
};

// A sound as it is asked for by name.
struct SoundItem {
    static constexpr float MIN_TIME_BETWEEN_PLAY_CALLS = 0.05f;

    static void Describe(Engine::Describer<SoundItem>& type);

    void Initialize(SoundsCategory& owner);
    std::vector<SoundSubItem*> ChooseSubItems();  // one, or none

    std::string Name;
    SoundLoopMode Loop = SoundLoopMode::DoNotLoop;
    bool DestroyOnLoad = true;
    float Volume = 1;
    SoundPickSubItemMode SubItemPickMode = SoundPickSubItemMode::RandomNotSameTwice;
    int MaxInstanceCount = 0;      // 0: any number
    bool SkipWhenExeeded = false;  // instead of stopping an older one
    float Delay = 0;
    float OverlapTime = 0;  // after this long it starts again and fades out under that; 0: never
    float MinTimeBetweenPlays = MIN_TIME_BETWEEN_PLAY_CALLS;
    bool overrideAudioSourceSettings = false;
    float audioSource_MinDistance = 1, audioSource_MaxDistance = 500;
    float delayBetweenSubItemsInSequence = -1;  // for Simultaneously; negative: all at once
    Engine::Ref<SoundSettings> SoundSettingsOverride;
    std::vector<SoundSubItem> subItems;

    int lastChosen = -1;
    double lastPlayedTime = -1;
    SoundsCategory* Category = nullptr;

private:
    int ChooseRandomSubitem(bool allowSameElementTwiceInRow) const;
};

struct SoundsCategory {
    static void Describe(Engine::Describer<SoundsCategory>& type);

    void Initialize(Obsolete::SoundsManager& manager);
    Obsolete::SoundsManager* SoundsManager() const { return soundsManager; }

    SoundsCategory* ParentCategory();
    void SetParentCategory(SoundsCategory* parent);
    std::vector<SoundsCategory*> Ancestry();  // itself, and all above it

    float Volume() const { return volume; }
    void SetVolume(float newVolume) { volume = newVolume; }
    float VolumeTotal() const;  // with those of the parents that were looked up

    std::string Name;
    std::string parentCategoryName;
    Engine::Ref<SoundSettings> SoundSettingsOverride;
    std::vector<SoundItem> AudioItems;

private:
    float volume = 1;
    Obsolete::SoundsManager* soundsManager = nullptr;
    SoundsCategory* parentCategory = nullptr;  // never leads back here
};

}  // namespace Tambrel::Obsolete
