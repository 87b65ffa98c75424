#include "attractions/park/CameraScroll.h"

#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"

using namespace Engine;

namespace Kit {

void CameraScroll::Attach(Camera& camera, Transform& rig, const DragWithInertia& dragAtRest) {
    gameCamera = &camera;
    cameraTransform = &rig;
    restingDrag = dragAtRest;
}

void CameraScroll::Follow(Event<>& touchBegan, Event<>& touchEnded) {
    touches.Add(touchBegan, [this] { IsTouchingNow = true; });
    touches.Add(touchEnded, [this] { IsTouchingNow = false; });
}

void CameraScroll::OnUpdate() {
    const Vector2 moved = drag.Step(IsTouchingNow, GetTouchViewportPosition(), Time::UnscaledDelta());
    cameraTransform->SetPosition(scrollZone->ClampInside(cameraTransform->Position() + GetDeltaMove(moved)));
}

Vector2 CameraScroll::GetTouchViewportPosition() const {
    return gameCamera->ScreenToViewport({Input::PointerPosition(), 0});
}

}  // namespace Kit
