/*
 * Passes the lobby's events to Listen whenever the component is enabled, so derived listeners only
 * choose their subscriptions.
 */
#include "game/meta/lobby/LobbyListener.h"

#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void LobbyListener::OnEnable() { Listen(ServicesHub::Instance().GameEventService().LobbyEvents); }

}  // namespace Tambrel
