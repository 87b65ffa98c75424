#pragma once
#include "engine/scene/Component.h"
#include "game/grinding/UaAbResolver.h"

namespace Tambrel {

// Spins the toy about its long axis, so that the wheel grinds it evenly.
class AutoRotation final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AutoRotation>& type) { type.Base<Component>(); }

private:
    void OnPhysicsStep() override;

    UaAbResolver resolver;
};

}  // namespace Tambrel
