#pragma once
#include "engine/core/Log.h"
#include "game/meta/lobby/ILobbyFunFairService.h"

namespace Tambrel {

class NoLobbyFunFairService final : public ILobbyFunFairService {
public:
    NoLobbyFunFairService() { Engine::Log::Info("No flight leads to the lobby yet."); }

    LobbyFunFairController* ActiveLobbyFunFair() const override { return nullptr; }
    void CreateFunFairIfNeeded() override {}
    bool IsFunFairCameraFlyActive() const override { return false; }
};

}  // namespace Tambrel
