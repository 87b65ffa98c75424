#include "game/fair/scene/LocationLockVisual.h"

#include "game/assets/FunFairAssetService.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LocationLockVisual);

void LocationLockVisual::OnWake() {
    funFairAssetService = &ServicesHub::Instance().AssetServices().FunFair();
    LockVisual::OnWake();
}

const Transform& LocationLockVisual::CameraRig() const { return GetOrAddShakesContainer(GameCamera()).ShakesRoot(); }

SceneObject& LocationLockVisual::CreateUnlockVfx() {
    return funFairAssetService->InstantiateLocationUnlockVfx(&Pose());
}

}  // namespace Tambrel
