#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Marks the one collider of a target that a shot must touch. Without this mark every collider of the target counts.
class TargetHitCollider final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetHitCollider>& type) { type.Base<Component>(); }
};

}  // namespace Tambrel
