#include "attractions/park/FreeLookCamera.h"

#include "attractions/park/RigMoves.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"

#include <array>

using namespace Engine;

namespace Kit {

void FreeLookTarget::Describe(Describer<FreeLookTarget>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(FreeLookTarget, anchor);
}

FreeLookTarget* FreeLookTarget::UnderPointer(const Camera& camera) {
    static std::array<CastHit, 16> HitsBuffer;
    const Ray ray = camera.ScreenRay(Input::PointerPosition());
    const size_t count = Physics::CastRay(ray.origin, ray.direction, HitsBuffer);
    for (size_t i = 0; i < count; ++i) {
        if (auto* target = HitsBuffer[i].collider->Get<FreeLookTarget>()) return target;
    }
    return nullptr;
}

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
