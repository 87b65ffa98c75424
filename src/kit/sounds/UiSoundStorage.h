#pragma once
#include "engine/sound/SoundClip.h"
#include "framework/singletons/AssetSingleton.h"

namespace Kit {

// The clips of the kit's sounds, by the names of their files.
class UiSoundStorage final : public Tambrel::AssetSingleton<UiSoundStorage> {
public:
    static void Describe(Engine::Describer<UiSoundStorage>& type);

    std::shared_ptr<Engine::SoundClip> GetSound(const std::string& soundName) const;  // null when there is none

private:
    std::vector<std::shared_ptr<Engine::SoundClip>> audioClips;
};

}  // namespace Kit
