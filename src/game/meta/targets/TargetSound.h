#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// What a target sounds like when it breaks. None is stone and pottery.
ENGINE_ENUM(TargetSoundType, int, None = 0, Organic = 1, Wood = 2, Metal = 3, Glass = 4)

// Stands on a target's template, for whoever plays the sounds.
class TargetSound final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetSound>& type);

    Tambrel::TargetSoundType TargetSoundType() const { return targetSoundType; }

private:
    Tambrel::TargetSoundType targetSoundType = Tambrel::TargetSoundType::None;
};

}  // namespace Tambrel
