#pragma once
#include "engine/core/Dictionary.h"
#include "engine/scene/Component.h"

namespace Tambrel {

class IGameEventService;
class ILobbyItem;
class SupportingCharactersAnimations;

// On the root of the lobby's room: its places that others need.
class LobbyAnchors final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyAnchors>& type);

    Engine::Transform& NewTrophy() const { return *newTrophy; }
    Engine::Transform& CameraLobby() const { return *cameraLobby; }

private:
    Engine::Ref<Engine::Transform> newTrophy, cameraLobby;
};

// The root of the lobby's room. Its template holds every item that can be bought, all switched on.
class LobbyRoomController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyRoomController>& type);

    void Initialize();  // hides all items; an error when two have the same id
    void Show(const std::string& id);

    Tambrel::SupportingCharactersAnimations& SupportingCharactersAnimations() const {
        return *supportingCharactersAnimations;
    }

private:
    void OnWake() override;

    Engine::Ref<Tambrel::SupportingCharactersAnimations> supportingCharactersAnimations;  // set in the template

    IGameEventService* gameEventService = nullptr;
    Engine::Dictionary<std::string, Engine::Ref<ILobbyItem>> lobbyItemsById;
};

namespace LobbyRoomControllerExtension {

LobbyAnchors& GetAnchors(const LobbyRoomController* room);  // an error without a room

}  // namespace LobbyRoomControllerExtension

}  // namespace Tambrel
