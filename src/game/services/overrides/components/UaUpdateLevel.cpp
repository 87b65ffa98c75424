/*
 * Asks the game for a reset whenever the level overrides announce a change.
 */
#include "game/services/overrides/components/UaUpdateLevel.h"

#include "game/flow/GameManager.h"
#include "game/services/ServicesHub.h"
#include "game/services/overrides/IUaService.h"

namespace Tambrel {

ENGINE_REGISTER(UaUpdateLevel);

void UaUpdateLevel::OnEnable() {
    // Only values made with Announce lead here: changing speedMinigunTargets, which has none,
    // doesn't restart the level.
    updated = ServicesHub::Instance().UaService().Levels().OnUpdated.Subscribe({this, &UaUpdateLevel::Restart});
}

void UaUpdateLevel::Restart(Ua::ILevels&) { GameManager::Instance()->RequestGameState(GameStateType::Reset); }

}  // namespace Tambrel
