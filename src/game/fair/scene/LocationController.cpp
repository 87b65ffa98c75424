#include "game/fair/scene/LocationController.h"

#include "game/assets/FunFairAssetService.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
#include "game/fair/scene/DecorObject.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"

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

ENGINE_REGISTER(LocationController);

void LocationController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    Collect<DecorObject>(ServicesHub::Instance().FunFairDecor());
}

void LocationController::OnEnable() {
    FunFairEvents& fair = gameEventService->FunFairEvents;
    ListenForOpening(fair.LocationVisualUnlockStarted, fair.LocationVisualUnlockFinished);
}

LocationLockVisual* LocationController::GetLockVisual() const { return Get<LocationLockVisual>(); }

std::vector<std::string> LocationController::GetAllLocationIds() { return DataHub::FunFair().AllLocationIds(); }

}  // namespace Tambrel
