#pragma once
#include "engine/scene/Component.h"

// What keeps the room moving.

namespace Tambrel {

// Drifts away and back, each time in another direction.
class FloatingAnimation final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FloatingAnimation>& type) { type.Base<Component>(); }

    void Restart();

private:
    void OnWake() override { Restart(); }
};

}  // namespace Tambrel
