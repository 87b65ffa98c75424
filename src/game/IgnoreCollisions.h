#pragma once
#include "engine/physics/Collider.h"

namespace Tambrel {

// Lets the collider beside it pass through one other collider.
class IgnoreCollisions final : public Engine::Component {
public:
    static void Describe(Engine::Describer<IgnoreCollisions>& type);

private:
    void OnWake() override;

    Engine::Ref<Engine::Collider> with;  // set in the template
};

}  // namespace Tambrel
