/*
 * Gives the fair's free look its scroll controller, its event subscriptions and its starting
 * viewpoint. Waking fetches the event service that enabling then listens through, so the wake step
 * has to come first.
 */
#include "game/meta/funfair/cameras/FunFairFreeLookCameraController.h"

#include "engine/scene/Need.h"
#include "game/meta/funfair/cameras/FunFairCameraScrollController.h"
#include "game/meta/funfair/cameras/FunFairFreeLookTarget.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/meta/funfair/scene/FunFairController.h"
#include "game/meta/funfair/scene/LocationController.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(FunFairFreeLookTarget);
ENGINE_REGISTER(FunFairFreeLookCameraController);

void FunFairFreeLookCameraController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    Adopt(Owner().Add<FunFairCameraScrollController>());
}

void FunFairFreeLookCameraController::OnEnable() {
    Listen(gameEventService->FunFairEvents, gameEventService->FunFairDecorEvents);
}

// The first id among the locations unlocked by default decides the start. That list must not be
// empty, as at(0) throws on an empty one, and the location must be present in the scene.
Transform& FunFairFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const std::string& id = DataHub::FunFair().locationIdsUnlockedByDefault.at(0);
    return Ref(Need<FunFairController>(*this).FindLocationController(id))->CameraAnchor();
}

}  // namespace Tambrel
