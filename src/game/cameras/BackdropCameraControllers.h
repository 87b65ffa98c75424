#pragma once
#include "engine/scene/SceneObject.h"

// The cameras of the small places between two levels. Their loaders add them.
namespace Tambrel {

// Puts the game's camera on an anchor and shows a backdrop in front of it, while it is enabled. The camera stays there
// afterwards, until the next one takes it.
class BackdropCameraController : public Engine::Component {
public:
    static void Describe(Engine::Describer<BackdropCameraController>& type) { type.Base<Component>(); }

protected:
    // When it wakes. The backdrop is ours from now on.
    void Initialize(Engine::Transform& anchor, Engine::SceneObject& backdrop, const Engine::Vector3& beforeTheCamera);

private:
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    Engine::Ref<Engine::Transform> cameraAnchor, cameraTransform;
    Engine::Ref<Engine::SceneObject> cameraBackground;
};

// Beside a PowerMeterRoomController
class PowerMeterCameraController final : public BackdropCameraController {
public:
    static void Describe(Engine::Describer<PowerMeterCameraController>& type) { type.Base<BackdropCameraController>(); }

private:
    void OnWake() override;
};

// Beside a MetaShopView
class MetaShopCameraController final : public BackdropCameraController {
public:
    static void Describe(Engine::Describer<MetaShopCameraController>& type) { type.Base<BackdropCameraController>(); }

private:
    void OnWake() override;
};

}  // namespace Tambrel
