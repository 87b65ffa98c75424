#include "game/lobby/LobbyRoomController.h"

#include "engine/scene/Need.h"
#include "game/lobby/LobbyCameraControllers.h"
#include "game/lobby/characters/SupportingCharactersAnimations.h"
#include "game/lobby/items/LobbyItem.h"
#include "game/sounds/LobbySoundsController.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void LobbyAnchors::Describe(Describer<LobbyAnchors>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyAnchors, newTrophy, cameraLobby);
}
ENGINE_REGISTER(LobbyAnchors);

void LobbyRoomController::Describe(Describer<LobbyRoomController>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyRoomController, supportingCharactersAnimations);
}
ENGINE_REGISTER(LobbyRoomController);

void LobbyRoomController::OnWake() { gameEventService = &ServicesHub::Instance().GameEventService(); }

void LobbyRoomController::Initialize() {
    for (ILobbyItem* item : Owner().GetAllBelow<ILobbyItem>(true)) {
        if (lobbyItemsById.Contains(item->Id())) throw ArgumentError("The lobby's room has " + item->Id() + " twice.");
        lobbyItemsById[item->Id()] = item;
    }
    for (const auto& [id, item] : lobbyItemsById) item->SetActive(false);
    Owner().Add<LobbyCameraController>();
    Owner().Add<LobbySoundsController>();
}

void LobbyRoomController::Show(const std::string& id) {
    if (!lobbyItemsById.Contains(id)) throw KeyMissing("The lobby's room has no " + id + ".");
    lobbyItemsById.At(id)->SetActive(true);
    gameEventService->LobbyEvents.ItemShown.Raise(id);
}

LobbyAnchors& LobbyRoomControllerExtension::GetAnchors(const LobbyRoomController* room) {
    if (!room) throw ArgumentMissing("room");
    return Need<LobbyAnchors>(*room);
}

}  // namespace Tambrel
