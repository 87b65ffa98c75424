#include "game/fair/cameras/FunFairCameraScrollController.h"

#include "game/cameras/CameraShakesContainer.h"
#include "game/cameras/GameCamera.h"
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

}  // namespace Tambrel
