/*
 * Moves a camera rig by dragging. Each frame CameraScroll hands the touch state and pointer to
 * DragWithInertia, turns the returned viewport movement into a world movement through
 * GetDeltaMove, and clamps the result to the ScrollZone. Attach and Initialize must have supplied
 * the camera, rig and zone before the first update.
 */
#include "attractions/park/CameraScroll.h"

#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"

#include <cmath>
#include <utility>

using namespace Engine;

namespace Kit {

void ScrollZone::Describe(Describer<ScrollZone>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ScrollZone, size, centerOffset);
}

Vector3 ScrollZone::ClampInside(const Vector3& worldPosition) const {
    const Vector3 local = Pose().PointToLocal(worldPosition);
    const Vector2 place(local.x, local.z);
    // Works in the zone's local space, so the rectangle turns with its object. With size (10, 6)
    // and offset (2, 0), x stays within -3 to 7 and z within -3 to 3.
    const Vector2 inside = glm::clamp(place, centerOffset - size * 0.5f, centerOffset + size * 0.5f);
    // The way there and back would shift a camera at rest a little in every frame.
    if (inside == place) return worldPosition;
    return Pose().PointToWorld({inside.x, local.y, inside.y});
}

Vector2 DragWithInertia::Step(bool isTouching, const Vector2& pointer, float seconds) {
    const bool wasUnderTouch = std::exchange(isUnderTouch, isTouching);
    if (isTouching) {
        // The first frame of a touch moves nothing, or the camera would jump by the distance from
        // the previous touch.
        const Vector2 moved = wasUnderTouch ? pointer - previousViewportTouchPosition : Vector2(0);
        previousViewportTouchPosition = pointer;
        viewportVelocity = seconds > 0 ? moved / seconds : Vector2(0);
        return moved;
    }
    // The frame of the release stands still but keeps the speed of the last touched frame for the
    // glide.
    if (wasUnderTouch) return Vector2(0);

    // The power makes the slowdown independent of the frame rate: with inertia 0.25, half a second
    // leaves half the speed.
    viewportVelocity *= std::pow(inertia, seconds);
    if (glm::length(viewportVelocity) <= stopSpeed) viewportVelocity = Vector2(0);
    return viewportVelocity * seconds;
}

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
    // Unscaled time keeps the drag independent of the game's time scale.
    const Vector2 moved = drag.Step(IsTouchingNow, GetTouchViewportPosition(), Time::UnscaledDelta());
    cameraTransform->SetPosition(scrollZone->ClampInside(cameraTransform->Position() + GetDeltaMove(moved)));
}

Vector2 CameraScroll::GetTouchViewportPosition() const {
    return gameCamera->ScreenToViewport({Input::PointerPosition(), 0});
}

}  // namespace Kit
