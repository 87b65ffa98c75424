#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Tambrel {

// Draws one thing of the world above all screens, as the game camera would see it, for as long as this exists.
class LateGeometryRenderer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LateGeometryRenderer>& type) { type.Base<Component>(); }

    // At the scene's root; the caller destroys its object.
    static LateGeometryRenderer& Create(Engine::SceneObject& targetGo);
    void Initialize(Engine::SceneObject& newTarget, Engine::Layer layerToRender);

private:
    void OnWake() override;
    void OnLateUpdate() override;
    void OnDestroy() override;

    Engine::Ref<Engine::Transform> gameCameraTransform;
    Engine::Ref<Engine::Camera> renderCamera;
    Engine::Ref<Engine::SceneObject> targetGo;
    Engine::Layer targetLayerBackup = Engine::Layer::Default;
};

}  // namespace Tambrel
