#include "game/meta/funfair/cameras/FunFairFreeLookCameraController.h"

#include "engine/tweens/Tweens.h"
#include "game/flow/cameras/CameraShakesContainer.h"
#include "game/flow/cameras/GameCamera.h"
#include "game/meta/funfair/cameras/FunFairCameraScrollController.h"
#include "game/meta/funfair/cameras/FunFairFreeLookTarget.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/meta/funfair/scene/FunFairController.h"
#include "game/meta/funfair/scene/LocationController.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/events/GameEvents.h"
#include "ui/kit/park/RigMoves.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairFreeLookTarget);
ENGINE_REGISTER(FunFairFreeLookCameraController);

void FunFairFreeLookCameraController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    funFairController = Get<FunFairController>();
    gameCamera = &GameCamera();
    cameraTransform = &GetOrAddShakesContainer(*gameCamera).ShakesRoot();

    const Ref<FunFairScrollZone> zone = Get<FunFairScrollZone>();
    scrollController = &Owner().Add<FunFairCameraScrollController>();
    scrollController->SetEnabled(false);
    scrollController->Initialize(*zone);
}

void FunFairFreeLookCameraController::OnEnable() {
    using Self = FunFairFreeLookCameraController;
    subscriptions.Add(gameEventService->FunFairEvents.CameraFreeLookSetActive, {this, &Self::SetFreeLookActive});
    subscriptions.Add(gameEventService->FunFairEvents.HidePreparing, {this, &Self::DisableSelf});
    subscriptions.Add(gameEventService->FunFairDecorEvents.ItemOpened, {this, &Self::OnDecorOpened});
}

void FunFairFreeLookCameraController::OnDestroy() {
    if (scrollController) Destroy(*scrollController);
}

void FunFairFreeLookCameraController::SetFreeLookActive(bool isActive) {
    DisableSelf();
    if (!isActive) return;
    scrollController->SetEnabled(true);
    touches.Add(gameEventService->FunFairEvents.TouchBegan, [this] { OnTouchBegan(); });
    touches.Add(gameEventService->FunFairEvents.TouchEnded, [this] { OnTouchEnded(); });
}

void FunFairFreeLookCameraController::DisableSelf() {
    Tweens::Kill(cameraTransform);
    scrollController->SetEnabled(false);
    touches.End();
}

void FunFairFreeLookCameraController::OnTouchBegan() {
    if (!std::exchange(isTouching, true)) startTouchViewportPosition = scrollController->GetTouchViewportPosition();
}

void FunFairFreeLookCameraController::OnTouchEnded() {
    isTouching = false;
    if (std::exchange(isZooming, false)) {
        ZoomOut();
        gameEventService->FunFairEvents.CameraZoomedOut.Raise();
        return;
    }
    const FunFairFreeLookTarget* target = RaycastLookTarget();
    if (!target || GetWidthBasedViewportDeltaSqrMagnitude() > FunFairFreeLookTarget::LongestTapSquared) return;
    isZooming = true;
    ZoomIn(target->Anchor());
    gameEventService->FunFairEvents.CameraZoomedIn.Raise();
}

void FunFairFreeLookCameraController::OnDecorOpened(DecorObject& decorObject) {
    const FunFairFreeLookTarget* target = decorObject.Target();
    if (!target) return;
    isZooming = true;
    ZoomIn(target->Anchor());
}

void FunFairFreeLookCameraController::ZoomIn(const Transform& lookAnchor) {
    scrollController->SetEnabled(false);
    Kit::RigMoves::FlyTo(*cameraTransform, lookAnchor.Position(), lookAnchor.Rotation(), MoveDuration);
}

void FunFairFreeLookCameraController::ZoomOut() {
    Kit::RigMoves::BackAway(*cameraTransform, GetStartLocationCameraAnchor(), MoveDuration)
        .Then([scroll = scrollController] {
            if (scroll) scroll->SetEnabled(true);
        });
}

FunFairFreeLookTarget* FunFairFreeLookCameraController::RaycastLookTarget() const {
    return dynamic_cast<FunFairFreeLookTarget*>(Kit::FreeLookTarget::UnderPointer(*gameCamera));
}

Transform& FunFairFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const std::string& id = DataHub::FunFair().locationIdsUnlockedByDefault.at(0);
    return Ref(funFairController->FindLocationController(id))->CameraAnchor();
}

float FunFairFreeLookCameraController::GetWidthBasedViewportDeltaSqrMagnitude() const {
    Vector2 way = scrollController->GetTouchViewportPosition() - startTouchViewportPosition;
    way.y /= gameCamera->Aspect();
    return glm::dot(way, way);
}

}  // namespace Tambrel
