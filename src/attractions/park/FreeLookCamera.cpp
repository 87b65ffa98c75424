#include "attractions/park/FreeLookCamera.h"

#include "attractions/park/RigMoves.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void FreeLookCamera::Adopt(CameraScroll& scroll) {
    scrollController = &scroll;
    scroll.SetEnabled(false);
    scroll.Initialize(Need<ScrollZone>(*this));
}

void FreeLookCamera::OnDestroy() {
    if (scrollController) Destroy(*scrollController);
}

void FreeLookCamera::DisableSelf() {
    Tweens::Kill(scrollController->CameraTransform());
    scrollController->SetEnabled(false);
    touches.End();
}

void FreeLookCamera::OnTouchBegan() {
    if (!std::exchange(isTouching, true)) startTouchViewportPosition = scrollController->GetTouchViewportPosition();
}

void FreeLookCamera::OnTouchEnded(const Event<>& zoomedIn, const Event<>& zoomedOut) {
    isTouching = false;
    if (std::exchange(isZooming, false)) {
        ZoomOut();
        zoomedOut.Raise();
        return;
    }
    const FreeLookTarget* target = RaycastLookTarget();
    if (!target || GetWidthBasedViewportDeltaSqrMagnitude() > FreeLookTarget::LongestTapSquared) return;
    LookAt(target);
    zoomedIn.Raise();
}

void FreeLookCamera::LookAt(const FreeLookTarget* target) {
    if (!target) return;
    isZooming = true;
    ZoomIn(target->Anchor());
}

void FreeLookCamera::ZoomIn(const Transform& lookAnchor) {
    scrollController->SetEnabled(false);
    RigMoves::FlyTo(scrollController->CameraTransform(), lookAnchor.Position(), lookAnchor.Rotation(), MoveDuration);
}

void FreeLookCamera::ZoomOut() {
    RigMoves::BackAway(scrollController->CameraTransform(), GetStartLocationCameraAnchor(), MoveDuration)
        .Then([scroll = scrollController] {
            if (scroll) scroll->SetEnabled(true);
        });
}

FreeLookTarget* FreeLookCamera::RaycastLookTarget() const {
    return FreeLookTarget::UnderPointer(scrollController->GameCamera());
}

float FreeLookCamera::GetWidthBasedViewportDeltaSqrMagnitude() const {
    Vector2 way = scrollController->GetTouchViewportPosition() - startTouchViewportPosition;
    way.y /= scrollController->GameCamera().Aspect();
    return glm::dot(way, way);
}

}  // namespace Kit
