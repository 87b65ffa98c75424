/*
 * Connects one location of the fair to the game's services: it gathers its decorations on waking
 * and listens for the start and finish of its visual unlocking once enabled.
 */
#include "game/meta/funfair/scene/LocationController.h"

#include "game/meta/funfair/IFunFairDecorService.h"
#include "game/meta/funfair/scene/DecorObject.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"
#include "game/services/events/GameEvents.h"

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

// Looked up at each call. Null means that the object carries no lock visual, so callers have to
// check.
LocationLockVisual* LocationController::GetLockVisual() const { return Get<LocationLockVisual>(); }

std::vector<std::string> LocationController::GetAllLocationIds() { return DataHub::FunFair().AllLocationIds(); }

}  // namespace Tambrel
