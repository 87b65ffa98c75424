#pragma once
#include "services/assets/AssetServiceBase.h"

namespace Engine {
class SceneObject;
class Transform;
}  // namespace Engine

namespace Tambrel {

class LobbyFunFairController;
class LobbyRoomController;

// What the lobby is made of. A thing whose template is missing is an error that names the template.
class LobbyAssetService : public AssetServiceBase {
public:
    LobbyRoomController& InstantiateRoom(Engine::Transform* parent) const;
    LobbyFunFairController& InstantiateFunFair(Engine::Transform* parent) const;
    std::shared_ptr<Engine::Picture> LoadUnlockPanelSprite(const std::string& itemId) const;
    // The item's own effect, or the one for all that have none.
    Engine::SceneObject& CreateSpawnVfx(Engine::Transform* parent, const std::string& itemId) const;
};

}  // namespace Tambrel
