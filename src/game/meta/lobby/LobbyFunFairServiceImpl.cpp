/*
 * Creates the fun fair under the game's scene root when first asked and returns at once after
 * that.
 */
#include "game/meta/lobby/LobbyFunFairServiceImpl.h"

#include "game/meta/lobby/LobbyCameraControllers.h"
#include "game/services/SceneRoots.h"
#include "game/services/assets/LobbyAssetService.h"

using namespace Engine;

namespace Tambrel {

void LobbyFunFairServiceImpl::CreateFunFairIfNeeded() {
    if (funFair) return;
    funFair = &lobbyAssetService.InstantiateFunFair(SceneRoots::Instance().Game.Get());
    // Sits on the fair's own object, so that hiding the fair runs the OnDisable that frees the
    // camera.
    funFair->Owner().Add<LobbyFunFairCameraController>();
}

}  // namespace Tambrel
