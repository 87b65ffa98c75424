#include "game/meta/funfair/cameras/FunFairCameraScrollController.h"

#include "engine/input/Input.h"
#include "engine/loop/Time.h"
#include "game/flow/cameras/CameraShakesContainer.h"
#include "game/flow/cameras/GameCamera.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairScrollZone);
ENGINE_REGISTER(FunFairCameraScrollController);

void FunFairCameraScrollController::OnWake() {
    gameCamera = &GameCamera();
    cameraTransform = &GetOrAddShakesContainer(*gameCamera).ShakesRoot();
    scrollData = &DataHub::FunFair().scrollData;

    FunFairEvents& events = ServicesHub::Instance().GameEventService().FunFairEvents;
    touches.Add(events.TouchBegan, [this] { IsTouchingNow = true; });
    touches.Add(events.TouchEnded, [this] { IsTouchingNow = false; });
}

void FunFairCameraScrollController::OnEnable() { drag = {scrollData->inertia, scrollData->inertiaStopSpeed}; }

void FunFairCameraScrollController::OnUpdate() {
    const Vector2 moved = drag.Step(IsTouchingNow, GetTouchViewportPosition(), Time::UnscaledDelta());
    cameraTransform->SetPosition(scrollZone->ClampInside(cameraTransform->Position() + GetDeltaMove(moved)));
}

Vector2 FunFairCameraScrollController::GetTouchViewportPosition() const {
    return gameCamera->ScreenToViewport({Input::PointerPosition(), 0});
}

Vector3 FunFairCameraScrollController::GetDeltaMove(const Vector2& viewportDelta) const {
    return Vector3(viewportDelta.x, 0, viewportDelta.y / gameCamera->Aspect()) * -scrollData->widthSensitivity;
}

}  // namespace Tambrel
