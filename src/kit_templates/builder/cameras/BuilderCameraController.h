#pragma once
#include "engine/core/Subscriptions.h"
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
    void OnDisable() override { moves.End(); }

    Engine::Ref<Engine::GradientBackground> gradientBackground;
    Engine::Subscriptions moves;
};

}  // namespace Kit::Builder
