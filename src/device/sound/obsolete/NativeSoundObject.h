#pragma once
#include "device/sound/obsolete/SoundObject.h"

namespace Tambrel::Obsolete {

// Plays a file of the streaming assets on the native player.
class NativeSoundObject final : public SoundObject {
public:
    static void Describe(Engine::Describer<NativeSoundObject>& type) { type.Base<SoundObject>(); }

private:
    struct Registry;
    static Registry& Playing();

    void OnPlay() override;
    void ApplyPause() override;
    void StopSound() override;
    void OnLateUpdate() override;
    Engine::Vector3 HeardPosition() const;

    std::string uniqueID;  // by which the player knows it
    Engine::Vector3 lastPosition{0};
};

}  // namespace Tambrel::Obsolete
