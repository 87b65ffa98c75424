#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// What a target sounds like when it breaks. None is whatever is hard: pottery, glass, tin.
ENGINE_ENUM(TargetSoundType, int, None = 0, Organic = 1, Wood = 2)

// Stands on a target's template, for whoever plays the sounds.
class TargetSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetSound>& type);

    Tambrel::TargetSoundType TargetSoundType() const { return targetSoundType; }

private:
    Tambrel::TargetSoundType targetSoundType = Tambrel::TargetSoundType::None;
};

}  // namespace Tambrel
