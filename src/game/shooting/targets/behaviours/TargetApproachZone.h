#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Stands in front of a target and tells when a shot is about to hit it. On a trigger collider that casts don't see.
class TargetApproachZone final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetApproachZone>& type) { type.Base<Component>(); }

private:
    void OnTriggerEnter(Engine::Collider& other) override;
};

}  // namespace Tambrel
