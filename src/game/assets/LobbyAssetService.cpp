/*
 * Supplies the lobby's room, its fun fair, the pictures for unlock panels and the effects for new
 * items, from paths that are fixed or depend on the item's id.
 */
#include "game/assets/LobbyAssetService.h"

#include "game/lobby/LobbyFunFairController.h"
#include "game/lobby/LobbyRoomController.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

LobbyRoomController& LobbyAssetService::InstantiateRoom(Transform* parent) const {
    return CopyOfTemplate<LobbyRoomController>(Paths::Lobby::Room, parent);
}

LobbyFunFairController& LobbyAssetService::InstantiateFunFair(Transform* parent) const {
    return CopyOfTemplate<LobbyFunFairController>(Paths::Lobby::FunFair, parent);
}

std::shared_ptr<Picture> LobbyAssetService::LoadUnlockPanelSprite(const std::string& itemId) const {
    return LoadSprite(Paths::Lobby::GetUnlockPanelSprite(itemId));
}

SceneObject& LobbyAssetService::CreateSpawnVfx(Transform* parent, const std::string& itemId) const {
    const std::string own = Paths::Vfx::GetLobbyItemSpawn(itemId);
    // The item's own template is loaded first just to see whether it exists, since copying a
    // missing one is an error. An item without one gets the path that is made without an id.
    return CopyOfTemplate(LoadTemplate(own) ? own : Paths::Vfx::GetLobbyItemSpawn(), parent);
}

}  // namespace Tambrel
