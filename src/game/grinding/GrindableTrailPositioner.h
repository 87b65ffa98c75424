#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

// Keeps a flying toy's trail behind the toy, seen from the camera.
class GrindableTrailPositioner final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindableTrailPositioner>& type) { type.Base<Component>(); }

private:
    void OnLateUpdate() override;
};

}  // namespace Tambrel
