#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// On the root of the lobby's room: its places that others need.
class LobbyAnchors final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyAnchors>& type);

    Engine::Transform& NewTrophy() const { return *newTrophy; }
    Engine::Transform& CameraLobby() const { return *cameraLobby; }

private:
    Engine::Ref<Engine::Transform> newTrophy, cameraLobby;
};

}  // namespace Tambrel
