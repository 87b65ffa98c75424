/*
 * Finds a clip by its name, walking the list from the front.
 */
#include "kit/sounds/UiSoundStorage.h"

using namespace Engine;

namespace Kit {

void UiSoundStorage::Describe(Describer<UiSoundStorage>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(UiSoundStorage, audioClips);
}
ENGINE_REGISTER(UiSoundStorage);

std::shared_ptr<SoundClip> UiSoundStorage::GetSound(const std::string& soundName) const {
    for (const std::shared_ptr<SoundClip>& clip : audioClips) {
        // Empty slots are skipped, and of two clips with one name the first wins.
        if (clip && clip->Name() == soundName) return clip;
    }
    return nullptr;
}

}  // namespace Kit
