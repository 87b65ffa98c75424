#include "device/sound/obsolete/NativeSoundObject.h"

#include "device/sound/obsolete/SoundsManager.h"
#include "device/sound/obsolete/XqSoundManager.h"
#include "framework/diagnostics/CustomDebug.h"

#include <map>

using namespace Engine;

namespace Tambrel::Obsolete {

constexpr float nativeRolloff = 1;  // as in nature

ENGINE_REGISTER(NativeSoundObject);

struct NativeSoundObject::Registry {
    void OnStopped(const std::string& uid) {
        const auto found = playingSounds.find(uid);
        NativeSoundObject* sound = found == playingSounds.end() ? nullptr : found->second.Get();
        if (!sound) return;
        sound->isPlaying = false;
        sound->Callback(*sound);
    }

    int counter = 0;
    std::map<std::string, Ref<NativeSoundObject>> playingSounds;
    Subscription stopped = XqSoundManager::OnStoppedSound().Subscribe({this, &Registry::OnStopped});
};

NativeSoundObject::Registry& NativeSoundObject::Playing() {
    static PerRun<Registry> registry;
    return *registry;
}

void NativeSoundObject::OnPlay() {
    const AssetLink& link = SubItem()->clipref;
    uniqueID = link.AssetGUID() + "__" + std::to_string(++Playing().counter);
    XqSoundManager::PlaySound(uniqueID, link.StreamingAssetPath(), TotalVolume(), Pitch(), Loop(), HeardPosition(),
                              MinDistance(), MaxDistance(), nativeRolloff);
    std::erase_if(Playing().playingSounds, [](const auto& entry) { return !entry.second; });
    if (!Playing().playingSounds.emplace(uniqueID, this).second) {
        CustomDebug::LogError("register Native Sound Object twice : " + DescribeForLog());
    }
}

void NativeSoundObject::ApplyPause() { XqSoundManager::PauseSound(uniqueID, isPaused); }

void NativeSoundObject::StopSound() {
    SoundObject::StopSound();
    XqSoundManager::StopSound(uniqueID);
    Playing().playingSounds.erase(uniqueID);
}

void NativeSoundObject::OnLateUpdate() {
    if (XqSoundManager::HasMoved(lastPosition, Pose().Position())) {
        lastPosition = Pose().Position();
        SetIsDirty(true);
    }
    if (IsDirty()) {
        XqSoundManager::UpdateSound(uniqueID, TotalVolume(), Pitch(), Loop(), HeardPosition(), MinDistance(),
                                    MaxDistance(), nativeRolloff);
    }
    SoundObject::OnLateUpdate();
}

Vector3 NativeSoundObject::HeardPosition() const {
    const Vector3 position = Pose().Position();
    return {position.x, position.y, OverrideZAxis() ? ZAxisPosition() : position.z};
}

}  // namespace Tambrel::Obsolete
