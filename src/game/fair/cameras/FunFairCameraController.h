#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class GradientBackground;
}

namespace Tambrel {

class CameraData;
class IGameEventService;

// Takes the camera where the fair's shows want it, and hangs the fair's sky behind it.
class FunFairCameraController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairCameraController>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    IGameEventService* gameEventService = nullptr;
    const CameraData* cameraData = nullptr;
    Engine::Ref<Engine::Transform> cameraTransform;  // the rig
    Engine::Ref<Engine::GradientBackground> gradientBackground;
};

}  // namespace Tambrel
