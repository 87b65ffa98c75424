#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// Lets the camera on its object make a picture of distances as well, for shaders that need one.
class CamDepth final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CamDepth>& type) { type.Base<Component>(); }

private:
    void OnStart() override;
};

}  // namespace Kit
