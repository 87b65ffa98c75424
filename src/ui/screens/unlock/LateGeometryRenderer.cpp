#include "ui/screens/unlock/LateGeometryRenderer.h"

#include "engine/drawing/Camera.h"
#include "game/LayerManager.h"
#include "game/cameras/GameCamera.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LateGeometryRenderer);

LateGeometryRenderer& LateGeometryRenderer::Create(SceneObject& targetGo) {
    auto& renderer = SceneObject::Create("LateGeometryRenderer").Add<LateGeometryRenderer>();
    renderer.Initialize(targetGo, LayerManager::LateGeometryLayer);
    return renderer;
}

void LateGeometryRenderer::OnWake() {
    constexpr float aboveTheScreens = 10;
    const Camera& gameCamera = GameCamera();
    gameCameraTransform = &gameCamera.Pose();
    renderCamera = &SceneObject::Create(Name() + "_camera", &Pose()).Add<Camera>();
    renderCamera->CopySettings(gameCamera);
    renderCamera->clear = CameraClear::Nothing;
    renderCamera->depth = aboveTheScreens;
}

void LateGeometryRenderer::Initialize(SceneObject& newTarget, Layer layerToRender) {
    targetGo = &newTarget;
    targetLayerBackup = newTarget.Layer();
    newTarget.SetLayer(layerToRender, true);
    renderCamera->SetLayers({layerToRender});
}

void LateGeometryRenderer::OnLateUpdate() {
    renderCamera->Pose().SetPositionAndRotation(gameCameraTransform->Position(), gameCameraTransform->Rotation());
}

void LateGeometryRenderer::OnDestroy() {
    if (targetGo) targetGo->SetLayer(targetLayerBackup, true);
    if (renderCamera) renderCamera->Owner().Destroy();
}

}  // namespace Tambrel
