#pragma once
#include "game/lobby/LobbyListener.h"

namespace Tambrel {

class ILobbyRoomService;

// On the lobby's room: puts the game's camera in its place when the room is shown.
class LobbyCameraController final : public LobbyListener {
public:
    static void Describe(Engine::Describer<LobbyCameraController>& type) { type.Base<LobbyListener>(); }

private:
    void OnWake() override;
    void Listen(LobbyEvents& events) override;

    ILobbyRoomService* lobbyRoomService = nullptr;
    Engine::Ref<Engine::Transform> cameraTransform;
};

// On the lobby's fair: hangs the game's camera on what the flight moves.
class LobbyFunFairCameraController final : public LobbyListener {
public:
    static void Describe(Engine::Describer<LobbyFunFairCameraController>& type) { type.Base<LobbyListener>(); }

private:
    void OnWake() override;
    void Listen(LobbyEvents& events) override;
    void OnDisable() override;

    Engine::Ref<Engine::Transform> cameraTransform;
};

}  // namespace Tambrel
