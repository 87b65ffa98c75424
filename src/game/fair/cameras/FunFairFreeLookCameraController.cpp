#include "game/fair/cameras/FunFairFreeLookCameraController.h"

#include "engine/scene/Need.h"
#include "game/fair/cameras/FunFairCameraScrollController.h"
#include "game/fair/cameras/FunFairFreeLookTarget.h"
#include "game/fair/scene/DecorObject.h"
#include "game/fair/scene/FunFairController.h"
#include "game/fair/scene/LocationController.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"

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

Transform& FunFairFreeLookCameraController::GetStartLocationCameraAnchor() const {
    const std::string& id = DataHub::FunFair().locationIdsUnlockedByDefault.at(0);
    return Ref(Need<FunFairController>(*this).FindLocationController(id))->CameraAnchor();
}

}  // namespace Tambrel
