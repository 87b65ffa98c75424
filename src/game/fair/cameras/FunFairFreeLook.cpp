#include "game/fair/cameras/FunFairFreeLook.h"

#include "engine/scene/Need.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
#include "game/fair/scene/DecorObject.h"
#include "game/fair/scene/FunFairController.h"
#include "game/fair/scene/LocationController.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairScrollZone);
ENGINE_REGISTER(FunFairCameraScrollController);

void FunFairCameraScrollController::OnWake() {
    Camera& camera = Tambrel::GameCamera();
    scrollData = &DataHub::FunFair().scrollData;
    Attach(camera, GetOrAddShakesContainer(camera).ShakesRoot(), {scrollData->inertia, scrollData->inertiaStopSpeed});

    FunFairEvents& fair = ServicesHub::Instance().GameEventService().FunFairEvents;
    Follow(fair.TouchBegan, fair.TouchEnded);
}

Vector3 FunFairCameraScrollController::GetDeltaMove(const Vector2& viewportDelta) const {
    return Vector3(viewportDelta.x, 0, viewportDelta.y / GameCamera().Aspect()) * -scrollData->widthSensitivity;
}

ENGINE_REGISTER(FunFairFreeLookTarget);
ENGINE_REGISTER(FunFairFreeLookCameraController);

void FunFairFreeLookCameraController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    Adopt(Owner().Add<FunFairCameraScrollController>());
}

void FunFairFreeLookCameraController::OnEnable() {
    Listen(gameEventService->FunFairEvents, gameEventService->FunFairDecorEvents);
}

Transform& FunFairFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const std::string& id = DataHub::FunFair().locationIdsUnlockedByDefault.at(0);
    return Ref(Need<FunFairController>(*this).FindLocationController(id))->CameraAnchor();
}

}  // namespace Tambrel
