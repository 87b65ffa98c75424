#pragma once
#include "engine/core/Log.h"
#include "game/meta/lobby/ILobbyRoomService.h"

namespace Tambrel {

class NoLobbyRoomService final : public ILobbyRoomService {
public:
    NoLobbyRoomService() { Engine::Log::Info("There is no lobby yet."); }

    LobbyRoomController* ActiveRoom() const override { return nullptr; }
    void CreateRoomIfNeeded() override {}
    void SetRoomActive(bool) override {}
};

}  // namespace Tambrel
