/*
 * Supplies the fair's own camera and unlock effect to the general LockVisual.
 */
#include "game/meta/funfair/scene/LocationLockVisual.h"

#include "game/flow/cameras/CameraShakesContainer.h"
#include "game/flow/cameras/GameCamera.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/FunFairAssetService.h"
#include "game/services/assets/IAssetServices.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LocationLockVisual);

void LocationLockVisual::OnWake() {
    // Set before the base class wakes, so that the asset service is there for whatever the base
    // does from then on.
    funFairAssetService = &ServicesHub::Instance().AssetServices().FunFair();
    LockVisual::OnWake();
}

// Adds the shakes container to the game camera if it has none yet.
const Transform& LocationLockVisual::CameraRig() const { return GetOrAddShakesContainer(GameCamera()).ShakesRoot(); }

SceneObject& LocationLockVisual::CreateUnlockVfx() {
    return funFairAssetService->InstantiateLocationUnlockVfx(&Pose());
}

}  // namespace Tambrel
