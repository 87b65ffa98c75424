#include "game/level/LevelSkybox.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"
#include "game/level/LevelController.h"
#include "services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LevelSkybox);

void LevelSkybox::OnEnable() {
    const auto* provider = dynamic_cast<const ISkyboxProvider*>(&Need<LevelController>(*this).LevelData());
    const auto material = provider ? provider->GetSkyboxMaterial() : nullptr;
    if (!material) return;
    Camera& camera = GameManager::Instance()->GameCamera();
    clearBefore = std::exchange(camera.clear, CameraClear::Skybox);
    skybox = &camera.Owner().Add<Skybox>();
    skybox->material = material;
}

void LevelSkybox::OnDisable() {
    if (!skybox) return;
    Need<Camera>(*skybox).clear = clearBefore;
    DestroyNow(*skybox);
}

}  // namespace Tambrel
