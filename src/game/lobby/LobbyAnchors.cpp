#include "game/lobby/LobbyAnchors.h"

using namespace Engine;

namespace Tambrel {

void LobbyAnchors::Describe(Describer<LobbyAnchors>& type) {
    type.Base<Component>();
    type.Field("newTrophy", &LobbyAnchors::newTrophy);
    type.Field("cameraLobby", &LobbyAnchors::cameraLobby);
}
ENGINE_REGISTER(LobbyAnchors);

}  // namespace Tambrel
