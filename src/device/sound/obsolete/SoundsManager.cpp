/*
 * Turns a sound's name into a playing SoundObject and steers those that play. The Play overloads
 * settle on a place, look the item up, check whether it may play now, and go through PlayAudioItem
 * to PlayAudioSubItem, which copies a template and sets it up. Stopping, pausing and volume
 * changes work on the list from SoundObject::All, filtered by GetPlayingAudioObjects. The item
 * lookup also renews the pointers from variants up to this manager, so it has to come before an
 * item is played. OnUpdate keeps the clock that spaces out repeated plays.
 */
#include "device/sound/obsolete/SoundsManager.h"

#include "device/sound/obsolete/XqSoundManager.h"
#include "engine/loop/Routine.h"
#include "engine/loop/Time.h"
#include "engine/maths/Random.h"
#include "engine/scene/TreeCopy.h"
#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/extensions/SceneObjectExtension.h"

using namespace Engine;

namespace Tambrel::Obsolete {

void SoundsManager::Describe(Describer<SoundsManager>& type) {
    using Self = SoundsManager;
    type.Base<SingletonBehaviour>();
    type.Field("AudioListenerReference", &Self::audioListenerReference);
    ENGINE_FIELDS(Self, streamingAudioBuffer);
    type.Field("AudioCategories", &Self::audioCategories).Field("SoundSettings", &Self::soundSettings);
    type.Field("SimpleSoundTemplate", &Self::simpleSoundTemplate);
    type.Field("StreamingSoundTemplate", &Self::streamingSoundTemplate);
    type.Field("NativeSoundTemplate", &Self::nativeSoundTemplate);
    type.Field("PlayWithZeroVolume", &Self::playWithZeroVolume);
    ENGINE_FIELDS(Self, audioDisabled, mainVolume);
}
ENGINE_REGISTER(SoundsManager);

SoundObject* SoundsManager::Play(const std::string& audioID) {
    // A sound without a place of its own is put in front of the listener; without a listener
    // nothing plays.
    const std::optional<Vector3> place = BeforeListener();
    return place ? Play(audioID, *place) : nullptr;
}

SoundObject* SoundsManager::Play(const std::string& audioID, Transform* parentObj) {
    return parentObj ? Play(audioID, parentObj->Position(), parentObj) : Play(audioID);
}

SoundObject* SoundsManager::Play(const std::string& audioID, const Vector3& pos) { return Play(audioID, pos, nullptr); }

SoundObject* SoundsManager::Play(const std::string& audioID, const Vector3& worldPosition, Transform* parentObj,
                                 float) {
    SoundsManager* manager = Instance();
    SoundItem* item = manager && !manager->audioDisabled ? manager->FindItemOrWarn(audioID) : nullptr;
    if (!item) return nullptr;
    const bool isTooSoon =
        item->lastPlayedTime > 0 && manager->systemTime < item->lastPlayedTime + item->MinTimeBetweenPlays;
    // The time is checked first, so that a call refused for coming too soon doesn't stop an older
    // sound to make room.
    if (isTooSoon || !MakeRoomFor(*item)) return nullptr;

    const bool playsAll = item->SubItemPickMode == SoundPickSubItemMode::Simultaneously;
    // From -1 the first choice is variant 0, and the routine below steps through the others: with
    // three variants it plays 1 and 2. It runs on the manager, so it doesn't end with the first
    // sound.
    if (playsAll) item->lastChosen = -1;
    SoundObject* first = manager->PlayAudioItem(*item, worldPosition, parentObj);
    if (playsAll) manager->StartRoutine(manager->PlayOtherSubItems(*item, worldPosition, parentObj));
    return first;
}

bool SoundsManager::MakeRoomFor(const SoundItem& item) {
    const std::vector<SoundObject*> playing = GetPlayingAudioObjects(item.Name);
    // With a limit of 2 and two playing, the next call is either skipped or stops the oldest. Past
    // this line the list can't be empty, which the search for the minimum needs.
    if (item.MaxInstanceCount <= 0 || std::ssize(playing) < item.MaxInstanceCount) return true;
    if (item.SkipWhenExeeded) return false;
    // Where start times are equal the first is taken, and the list runs from the oldest to the
    // newest.
    SoundObject* oldest = std::ranges::min(playing, {}, &SoundObject::StartPlayingTime);
    oldest->Stop(oldest->SubItem()->FadeOut);
    return true;
}

// The place and the parent are held by value, as the caller's may be gone after a wait. The item
// is only referred to, so it has to stay where it is until the routine ends.
Routine SoundsManager::PlayOtherSubItems(SoundItem& item, Vector3 worldPosition, Ref<Transform> parentObj) {
    for (size_t next = 1; next < item.subItems.size(); ++next) {
        if (item.delayBetweenSubItemsInSequence >= 0) co_await WaitSeconds(item.delayBetweenSubItemsInSequence);
        // A parent that was given but has gone in the meantime drops the variant; passing null on
        // would place it under the manager instead. Without a parent from the start, it plays on.
        if (parentObj || !parentObj.IsSet()) PlayAudioItem(item, worldPosition, parentObj.Get());
    }
}

SoundObject* SoundsManager::PlayAudioItem(SoundItem& item, const Vector3& worldPosition, Transform* parentObj) {
    SoundObject* last = nullptr;
    for (const SoundSubItem* subItem : item.ChooseSubItems()) {
        // Stamped only when a variant was chosen, so an item that yields none isn't held back by
        // its last attempt.
        item.lastPlayedTime = systemTime;
        last = PlayAudioSubItem(*item.Category, item, *subItem, worldPosition, parentObj);
    }
    return last;
}

SoundObject* SoundsManager::PlayAudioSubItem(const SoundsCategory& category, const SoundItem& item,
                                             const SoundSubItem& subItem, const Vector3& worldPosition,
                                             Transform* parentObj) {
    const SoundObject* model = GetTemplateForSoundType(subItem.SubItemType());
    // An Unknown type and a template that isn't set both end here.
    if (!model) {
        CustomDebug::LogError(Format("There is no sound template for the category {0}, item {1}, type {2}",
                                     category.Name, item.Name, NameOf(subItem.SubItemType())));
        CustomDebug::LogError(subItem.clipref.FullPath());
        return nullptr;
    }
    Random& chance = Random::Shared();
    float volume = subItem.Volume;
    // Volume 0.9 with RandomVolume 0.2 draws from 0.7 to 1.1, and whatever is above 1 becomes 1.
    // Without a random part the volume isn't clamped.
    if (subItem.RandomVolume != 0)
        volume = std::clamp(volume + chance.Float(-subItem.RandomVolume, subItem.RandomVolume), 0.0f, 1.0f);
    // The same product that SoundObject::OnUpdate sets in each frame, so the volume doesn't jump
    // after the start.
    const float master = mainVolume * category.VolumeTotal() * item.Volume;
    // Checked before the template is copied, so a silent sound costs no object; the caller gets
    // null.
    if (!playWithZeroVolume && volume * master <= 0) return nullptr;

    SoundObject& sound = Instantiate(*model, worldPosition, Quaternion(1, 0, 0, 0), parentObj ? parentObj : &Pose());
    if (!item.DestroyOnLoad) sound.Owner().KeepAcrossScenes();
    sound.Owner().SetName("SoundObject:" + subItem.Name());
    // This puts the sound on the live list and lets the subclass take up its variant before values
    // are set and Play starts.
    sound.SetSubItem(&subItem);

    // The nearest settings win whole, the item's before the category's before the manager's; they
    // aren't merged.
    const Ref<SoundSettings>& settings = item.SoundSettingsOverride       ? item.SoundSettingsOverride
                                         : category.SoundSettingsOverride ? category.SoundSettingsOverride
                                                                          : soundSettings;
    // This overwrites volume, master volume, pan, pitch and distances, so the item's and variant's
    // own values have to be set after it.
    if (settings) sound.ApplySettings(*settings);
    if (item.overrideAudioSourceSettings) {
        sound.SetMinDistance(item.audioSource_MinDistance);
        sound.SetMaxDistance(item.audioSource_MaxDistance);
    }
    sound.SetVolume(volume);
    sound.SetMasterVolume(master);
    sound.SetLoop(item.Loop == SoundLoopMode::LoopSubitem);
    sound.SetPan(subItem.Pan2D);
    sound.SetPitch(subItem.GetPitch());
    // RandomDelay 0.5, a variant's delay of 0.1 and an item's of 0.2 give a wait between 0.3 and
    // 0.8 seconds.
    sound.Play((subItem.RandomDelay > 0 ? chance.Float(0, subItem.RandomDelay) : 0) + subItem.Delay + item.Delay,
               subItem.FadeIn);
    return &sound;
}

const SoundObject* SoundsManager::GetTemplateForSoundType(SoundClipType clipType) const {
    switch (clipType) {
        case SoundClipType::Clip: return simpleSoundTemplate.Get();
        case SoundClipType::StreamingClip: return streamingSoundTemplate.Get();
        case SoundClipType::Native: return nativeSoundTemplate.Get();
        default: return nullptr;
    }
}

SoundObject* SoundsManager::PlayMusic(const std::string& audioID, float, float, float) {
    const std::optional<Vector3> place = BeforeListener();
    // Leaving here, before the old music is stopped, lets it play on when there is no listener.
    if (!place) return nullptr;
    if (SoundObject* old = GetCurrentMusic(); old && old->IsPlaying()) old->Stop(old->SubItem()->FadeOut);
    SoundObject* music = Play(audioID, *place);
    if (!music) return nullptr;
    // SoundObject reads this when its overlap falls due and then comes back through PlayMusic, so
    // that the successor becomes the current music too.
    music->IsMusic = true;
    Instance()->currentMusic = music;
    return music;
}

SoundObject* SoundsManager::GetCurrentMusic() {
    SoundObject* music = Instance() ? Instance()->currentMusic.Get() : nullptr;
    // A sound loses its sub-item when it is destroyed, and callers such as PlayMusic read the
    // sub-item without a check, so one without it counts as no music.
    return music && music->SubItem() ? music : nullptr;
}

bool SoundsManager::StopMusic(float fadeOut) {
    SoundObject* music = GetCurrentMusic();
    if (!music) return false;
    music->Stop(fadeOut);
    // Forgotten at once, so while it fades out GetCurrentMusic already gives null.
    Instance()->currentMusic = nullptr;
    return true;
}

bool SoundsManager::PauseMusic(float fadeOut) {
    SoundObject* music = GetCurrentMusic();
    if (music) music->Pause(true, "", fadeOut);
    return music != nullptr;
}

bool SoundsManager::UnpauseMusic(float fadeIn) {
    if (!IsMusicPaused()) return false;
    // The source is the one PauseMusic gives, so this takes back only that pause; music that
    // another source has paused as well stays paused.
    GetCurrentMusic()->Pause(false, "", fadeIn);
    return true;
}

bool SoundsManager::IsMusicPaused() { return GetCurrentMusic() && GetCurrentMusic()->IsPaused(); }

bool SoundsManager::Stop(const std::string& audioID, float fadeOut) {
    if (!Instance() || !Instance()->FindItemOrWarn(audioID)) return false;
    const std::vector<SoundObject*> playing = GetPlayingAudioObjects(audioID);
    for (SoundObject* sound : playing) sound->Stop(fadeOut);
    // False means that the name is unknown or that nothing of it was playing.
    return !playing.empty();
}

bool SoundsManager::Stop(const std::string& audioID, const Transform* parentTransform, float fadeOut) {
    if (!Instance() || !Instance()->FindItemOrWarn(audioID)) return false;
    const std::vector<SoundObject*> playing = GetPlayingAudioObjects(audioID);
    for (SoundObject* sound : playing) {
        // Only the direct parent counts. A sound played without one lies under the manager's own
        // transform.
        if (sound->Pose().Parent() == parentTransform) sound->Stop(fadeOut);
    }
    return !playing.empty();
}

void SoundsManager::StopAllSounds(float fadeOut) {
    for (SoundObject* sound : GetPlayingAudioObjects({}, true)) sound->Stop(fadeOut);
}

void SoundsManager::PauseCategory(const std::string& categoryName, const std::string& pauseSource) {
    for (SoundObject* sound : GetPlayingAudioObjects()) {
        // Ancestry starts with the category itself, so naming a parent also pauses the sounds of
        // the categories below it.
        if (std::ranges::count(sound->SubItem()->Item->Category->Ancestry(), categoryName, &SoundsCategory::Name)) {
            sound->Pause(true, pauseSource, 0);
        }
    }
}

void SoundsManager::PauseAllSounds(bool isPaused, const std::string& pauseSource) {
    for (SoundObject* sound : GetPlayingAudioObjects({}, true)) sound->Pause(isPaused, pauseSource, 0);
}

std::vector<SoundObject*> SoundsManager::GetPlayingAudioObjects(const std::string& soundID, bool includePausedAudio) {
    std::vector<SoundObject*> found = SoundObject::All();
    std::erase_if(found, [&](const SoundObject* sound) {
        const bool counts = sound->IsPlaying() || (includePausedAudio && sound->IsPaused());
        // An empty name lets sounds of every item through.
        return !counts || (!soundID.empty() && sound->SoundID() != soundID);
    });
    return found;
}

std::vector<std::string> SoundsManager::GetUsedAudioClipNames() {
    std::vector<std::string> names;
    for (const SoundObject* sound : GetPlayingAudioObjects({}, true)) {
        // A name comes up once for each sound, so two playings of one streamed clip list it twice.
        if (sound->SubItem()->SubItemType() == SoundClipType::StreamingClip) names.push_back(sound->SubItem()->Name());
    }
    return names;
}

const SoundListener* SoundsManager::GetCurrentAudioListener() {
    SoundsManager* manager = Instance();
    if (!manager) return nullptr;
    // A reference to the member, so what is found below is kept for the next call. Once the
    // listener is gone, the configured one is tried again and then the current one.
    Ref<SoundListener>& listener = manager->currentAudioListener;
    if (!listener) listener = manager->audioListenerReference;
    if (!listener && SoundListener::Current()) listener = SoundListener::Current()->Get<SoundListener>();
    return listener.Get();
}

std::optional<Vector3> SoundsManager::BeforeListener() {
    if (const SoundListener* listener = GetCurrentAudioListener())
        return listener->Pose().Position() + listener->Pose().Forward();
    CustomDebug::LogWarning("No AudioListener found in the scene");
    return std::nullopt;
}

void SoundsManager::SetCategoryVolume(const std::string& categoryName, float volume) {
    if (SoundsCategory* category = FindCategoryOrWarn(categoryName)) category->SetVolume(volume);
}

float SoundsManager::GetCategoryVolume(const std::string& categoryName) {
    const SoundsCategory* category = FindCategoryOrWarn(categoryName);
    return category ? category->Volume() : 0;
}

void SoundsManager::SetVolume(float volume) {
    if (std::exchange(mainVolume, volume) == volume) return;
    for (SoundObject* sound : GetPlayingAudioObjects({}, true)) sound->SetMasterVolume(volume);
}

void SoundsManager::SetDisableAudio(bool disable) {
    // The pause has a source of its own, so switching audio on again doesn't wake sounds that
    // something else has paused. Setting the same state twice does nothing.
    if (disable != audioDisabled) PauseAllSounds(disable, "DisableAudio");
    audioDisabled = disable;
}

void SoundsManager::ValidateSounds() {
    for (SoundsCategory& category : audioCategories) category.Initialize(*this);
}

SoundsCategory* SoundsManager::GetCategory(const std::string& categoryName) {
    const auto found = std::ranges::find(audioCategories, categoryName, &SoundsCategory::Name);
    // The pointer leads into the vector and holds only as long as no categories are added or
    // removed.
    return found == audioCategories.end() ? nullptr : &*found;
}

SoundsCategory* SoundsManager::FindCategoryOrWarn(const std::string& categoryName) {
    SoundsCategory* category = Instance() ? Instance()->GetCategory(categoryName) : nullptr;
    if (!category) CustomDebug::LogWarning("No audio category with name " + categoryName);
    return category;
}

SoundItem* SoundsManager::GetAudioItem(const std::string& audioID) {
    ValidateSounds();
    // The keys are views of the items' names, which is enough because the map lives only for this
    // call.
    std::map<std::string_view, SoundItem*> items;
    for (SoundsCategory& category : audioCategories) {
        for (SoundItem& item : category.AudioItems) {
            // emplace keeps the entry that is there, so of two items with the same name the first
            // is played and the second is only logged.
            if (!items.emplace(item.Name, &item).second) CustomDebug::LogError(item.Name + " " + category.Name);
        }
    }
    // For an unknown name the brackets insert a null pointer, and that is what the caller gets.
    return items[audioID];
}

SoundItem* SoundsManager::FindItemOrWarn(const std::string& audioID) {
    SoundItem* item = GetAudioItem(audioID);
    if (!item) CustomDebug::LogWarning("Audio item with name '" + audioID + "' does not exist");
    return item;
}

Obsolete::StreamingAudioBuffer& SoundsManager::StreamingAudioBuffer() {
    return SceneObjectExtension::GetRequiredComponent(Owner(), streamingAudioBuffer);
}

void SoundsManager::OnUpdate() {
    if (const SoundListener* listener = GetCurrentAudioListener()) {
        const Vector3 position = listener->Pose().Position();
        // The exchange stores the new position whether or not it counts as moved, so the
        // comparison is with the last frame.
        if (XqSoundManager::HasMoved(std::exchange(listenerLastPosition, position), position))
            XqSoundManager::SetListenerPosition(position);
    }
    // A negative clock means that no update has run yet; the first one sets it to 0. It counts
    // unscaled time, so the spacing of plays doesn't depend on the game's speed.
    systemTime = systemTime < 0 ? 0 : systemTime + Time::UnscaledDelta();
}

void SoundsManager::OnDestroy() {
    // Sounds point to sub-items in this manager's categories and read them in each update, so they
    // have to end before those go. All returns a list of its own, which stays whole while each
    // sound takes itself off the live one.
    for (SoundObject* sound : SoundObject::All()) sound->DestroyAudioObject();
    SingletonBehaviour::OnDestroy();
}

}  // namespace Tambrel::Obsolete
