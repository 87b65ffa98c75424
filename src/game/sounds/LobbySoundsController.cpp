#include "game/sounds/LobbySoundsController.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LobbySoundsController);

void LobbySoundsController::Listen(IGameEventService& events) {
    PlayOn(events.LobbyEvents.ItemShowedAfterUnlock, AudioKeys::Ui::LobbyItemUnlock);
}

}  // namespace Tambrel
