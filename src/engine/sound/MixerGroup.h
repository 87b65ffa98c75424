#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

// Sounds that are made louder and softer together: effects, music, voices.
class MixerGroup final : public DataAsset {
public:
    static void Describe(Describer<MixerGroup>& type);

    float volume = 1;
    bool isMuted = false;
    std::shared_ptr<MixerGroup> parent;  // counts as well

    float TotalVolume() const;
};

}  // namespace Engine
