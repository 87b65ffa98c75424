#pragma once
#include "engine/core/Ref.h"
#include "game/lobby/LobbyFunFairController.h"
#include "services/lobby/ILobbyServices.h"

namespace Tambrel {

class LobbyAssetService;

class LobbyFunFairServiceImpl final : public ILobbyFunFairService {
public:
    explicit LobbyFunFairServiceImpl(const LobbyAssetService& lobbyAssetService)
        : lobbyAssetService(lobbyAssetService) {}

    LobbyFunFairController* ActiveLobbyFunFair() const override { return funFair.Get(); }
    void CreateFunFairIfNeeded() override;
    bool IsFunFairCameraFlyActive() const override { return funFair && funFair->Owner().IsActiveSelf(); }

private:
    const LobbyAssetService& lobbyAssetService;
    Engine::Ref<LobbyFunFairController> funFair;
};

}  // namespace Tambrel
