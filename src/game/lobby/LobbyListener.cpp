#include "game/lobby/LobbyListener.h"

#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void LobbyListener::OnEnable() { Listen(ServicesHub::Instance().GameEventService().LobbyEvents); }

}  // namespace Tambrel
