#pragma once
#include "engine/loop/Routine.h"
#include "engine/scene/Component.h"

namespace DevMenu {

// Jumps from point to point of a circle around the origin, so that a trail has something to draw.
class TrailMover final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TrailMover>& type);

private:
    void OnStart() override { StartRoutine(JumpAbout()); }
    Engine::Routine JumpAbout();

    float delay = 0.8f;  // seconds
    float radius = 1.2f;
};

}  // namespace DevMenu
