#include "game/fair/scene/LocationController.h"

#include "game/fair/scene/DecorObject.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairDecorService.h"

namespace Tambrel {

ENGINE_REGISTER(LocationController);

void LocationController::OnWake() {
    gameEventService = &ServicesHub::Instance().GameEventService();
    Collect<DecorObject>(ServicesHub::Instance().FunFairDecor());
}

void LocationController::OnEnable() {
    FunFairEvents& fair = gameEventService->FunFairEvents;
    ListenForOpening(fair.LocationVisualUnlockStarted, fair.LocationVisualUnlockFinished);
}

LocationLockVisual* LocationController::GetLockVisual() const { return Get<LocationLockVisual>(); }

std::vector<std::string> LocationController::GetAllLocationIds() { return DataHub::FunFair().AllLocationIds(); }

}  // namespace Tambrel
