#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class GradientBackground;
}

namespace Kit::Builder {

// On the park's root: takes the camera where the shows want it, and paints the sky behind it.
class BuilderCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BuilderCameraController>& type) { type.Base<Component>(); }

    Engine::Transform& CameraTransform() const;  // the root of its shakes

private:
    void OnEnable() override;

    Engine::Ref<Engine::GradientBackground> gradientBackground;
};

}  // namespace Kit::Builder
