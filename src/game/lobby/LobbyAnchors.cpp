#include "game/lobby/LobbyAnchors.h"

using namespace Engine;

namespace Tambrel {

void LobbyAnchors::Describe(Describer<LobbyAnchors>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyAnchors, newTrophy, cameraLobby);
}
ENGINE_REGISTER(LobbyAnchors);

}  // namespace Tambrel
