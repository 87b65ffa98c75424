#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

// From where a crow comes to a place, where it flies off to, and how long each way takes.
struct CrowFlight {
    static void Describe(Engine::Describer<CrowFlight>& type);

    Engine::Ref<Engine::Transform> start, end;
    float startToLandTime = 1.251f;  // seconds
    float landToEndTime = 1.251f;
};

}  // namespace Tambrel
