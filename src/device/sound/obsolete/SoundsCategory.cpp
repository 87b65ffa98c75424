/*
 * Holds the data side of the sounds: variants with weights, items that pick among them, and
 * categories that nest. Initialize runs from category to item to variant and sets the pointers
 * back up, which playing sounds follow to reach their volumes. Those pointers lead into vectors,
 * so it has to run again after the vectors change and before an item is used. Picking depends on
 * lastChosen, which each item keeps from one choice to the next.
 */
#include "device/sound/obsolete/SoundsCategory.h"

#include "device/sound/obsolete/SoundsManager.h"
#include "engine/maths/Random.h"
#include "framework/diagnostics/CustomDebug.h"

#include <cmath>

using namespace Engine;

namespace Tambrel::Obsolete {

// Twelve semitones double the speed: 12 gives 2, 0 gives 1 and -12 gives 0.5.
float SoundUtility::TransformPitch(float pitchSemiTones) { return std::exp2(pitchSemiTones / 12); }

void SoundSubItem::Describe(Describer<SoundSubItem>& type) {
    using Self = SoundSubItem;
    ENGINE_FIELDS(Self, clip, clipref, Probability, Volume, PitchShift, Pan2D, Delay, RandomPitch, RandomVolume,
                  RandomDelay, FadeIn, FadeOut, AndroidIsStreaming);
}

std::string SoundSubItem::Name() const { return clip && clipref.AssetGUID().empty() ? clip->Name() : clipref.Name(); }

SoundClipType SoundSubItem::SubItemType() const {
    // A clip set directly wins even when the link points to a streaming asset.
    if (clip) return SoundClipType::Clip;
    return clipref.IsStreamingAsset() ? SoundClipType::StreamingClip : SoundClipType::Unknown;
}

std::shared_ptr<SoundClip> SoundSubItem::Clip() {
    return clip ? clip : std::dynamic_pointer_cast<SoundClip>(clipref.GetAsset());
}

void SoundSubItem::SetClip(const std::shared_ptr<Engine::Asset>& asset) {
    clip = std::dynamic_pointer_cast<SoundClip>(asset);
    // The link is emptied first, so a null asset leaves neither clip nor link. An asset that isn't
    // a SoundClip leaves the clip null but is still linked.
    clipref = AssetLink();
    if (asset) clipref.SetAsset(*asset);
}

float SoundSubItem::GetPitch() const {
    // With PitchShift 2 and RandomPitch 1 the sum lies between 1 and 3 semitones, a factor of
    // about 1.06 to 1.19.
    const float spread = RandomPitch != 0 ? Random::Shared().Float(-RandomPitch, RandomPitch) : 0;
    return SoundUtility::TransformPitch(PitchShift + spread);
}

void SoundItem::Describe(Describer<SoundItem>& type) {
    using Self = SoundItem;
    ENGINE_FIELDS(Self, Name, Loop, DestroyOnLoad, Volume, SubItemPickMode, MaxInstanceCount, SkipWhenExeeded, Delay,
                  OverlapTime, MinTimeBetweenPlays, overrideAudioSourceSettings, audioSource_MinDistance,
                  audioSource_MaxDistance, delayBetweenSubItemsInSequence, SoundSettingsOverride, subItems);
}

void SoundItem::Initialize(SoundsCategory& owner) {
    Category = &owner;
    float sum = 0;
    for (SoundSubItem& subItem : subItems) {
        subItem.Item = this;
        // Weights 1, 1 and 2 add up to 1, 2 and 4 here, and the division below makes them 0.25,
        // 0.5 and 1.
        subItem.SummedProbability = sum += subItem.Probability;
    }
    // Weights that are all 0 can't be divided by their sum; the sums stay 0, and a random choice
    // then falls to the last variant.
    if (sum <= 0) return;
    for (SoundSubItem& subItem : subItems) subItem.SummedProbability /= sum;
}

std::vector<SoundSubItem*> SoundItem::ChooseSubItems() {
    using Mode = SoundPickSubItemMode;
    const int count = static_cast<int>(subItems.size());
    // Disabled silences only an item with several variants; a single one is still played, through
    // the default case.
    if (count == 0 || (count > 1 && SubItemPickMode == Mode::Disabled)) return {};
    switch (SubItemPickMode) {
        case Mode::Random: lastChosen = ChooseRandomSubitem(true); break;
        case Mode::RandomNotSameTwice: lastChosen = ChooseRandomSubitem(false); break;
        case Mode::Sequence:
        // Starting from -1, three variants come as 0, 1, 2 and then 0 again. For Simultaneously
        // too, one call gives just one variant, and the manager calls repeatedly.
        case Mode::Simultaneously: lastChosen = (lastChosen + 1) % count; break;
        default: lastChosen = 0; break;
    }
    return {&subItems[static_cast<size_t>(lastChosen)]};
}

// The one to avoid is cut out of the range, and those after it move down by its share.
int SoundItem::ChooseRandomSubitem(bool allowSameElementTwiceInRow) const {
    const auto summed = [this](int i) { return i < 0 ? 0 : subItems[static_cast<size_t>(i)].SummedProbability; };
    const int last = static_cast<int>(subItems.size()) - 1;
    const int avoided = allowSameElementTwiceInRow ? -1 : lastChosen;
    // Before the first choice lastChosen is -1, so the share is 0 and nothing is avoided. With
    // sums 0.25, 0.5 and 1 and variant 0 avoided, the draw goes up to 0.75: below 0.25 it gives
    // variant 1, otherwise variant 2.
    const float share = summed(avoided) - summed(avoided - 1);
    const float drawn = Random::Shared().Float(0, 1 - share);
    for (int i = 0; i < last; ++i) {
        // A sum of 1 means that the variants after this one have no weight, so the avoided one
        // stays in the running rather than give way to them.
        if (i == avoided && summed(i) != 1) continue;
        if (drawn < summed(i) - (avoided < i ? share : 0)) return i;
    }
    return last;
}

void SoundsCategory::Describe(Describer<SoundsCategory>& type) {
    using Self = SoundsCategory;
    ENGINE_FIELDS(Self, Name, volume, parentCategoryName, SoundSettingsOverride, AudioItems);
}

void SoundsCategory::Initialize(Obsolete::SoundsManager& manager) {
    soundsManager = &manager;
    for (SoundItem& item : AudioItems) item.Initialize(*this);
}

SoundsCategory* SoundsCategory::ParentCategory() {
    if (parentCategoryName.empty()) return nullptr;
    if (parentCategory) return parentCategory;
    if (!soundsManager) CustomDebug::LogWarning("_audioController == null");
    else if (SoundsCategory* found = soundsManager->GetCategory(parentCategoryName)) SetParentCategory(found);
    return parentCategory;
}

void SoundsCategory::SetParentCategory(SoundsCategory* parent) {
    // The check comes before the fields change, so a throw leaves the old parent in place. If A
    // already lies under B, putting B under A walks from A to B and throws; without this, Ancestry
    // and VolumeTotal would never end.
    for (const SoundsCategory* above = parent; above; above = above->parentCategory) {
        if (above == this) throw InvalidOperation("The sound category " + Name + " would lie inside itself.");
    }
    parentCategory = parent;
    // The name has to follow the pointer: an empty one makes ParentCategory return null instead of
    // looking the old parent up again.
    parentCategoryName = parent ? parent->Name : "";
}

std::vector<SoundsCategory*> SoundsCategory::Ancestry() {
    std::vector<SoundsCategory*> all;
    for (SoundsCategory* category = this; category; category = category->ParentCategory()) all.push_back(category);
    return all;
}

float SoundsCategory::VolumeTotal() const { return parentCategory ? volume * parentCategory->VolumeTotal() : volume; }

}  // namespace Tambrel::Obsolete
