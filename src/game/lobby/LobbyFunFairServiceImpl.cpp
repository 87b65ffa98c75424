#include "game/lobby/LobbyFunFairServiceImpl.h"

#include "game/assets/LobbyAssetService.h"
#include "game/lobby/LobbyCameraControllers.h"
#include "services/SceneRoots.h"

using namespace Engine;

namespace Tambrel {

void LobbyFunFairServiceImpl::CreateFunFairIfNeeded() {
    if (funFair) return;
    funFair = &lobbyAssetService.InstantiateFunFair(SceneRoots::Instance().Game.Get());
    funFair->Owner().Add<LobbyFunFairCameraController>();
}

}  // namespace Tambrel
