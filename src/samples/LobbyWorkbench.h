#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

class LobbyData;

// The game with a lobby before each level, and things to buy for it. Beside the game manager.
class LobbyWorkbench final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyWorkbench>& type);

private:
    void OnWake() override;
    void OnEnable() override;

    void GiveHeadStart() const;
    void EnterLobby();
    void ShowMenu() const;

    // Set in the scene
    std::shared_ptr<LobbyData> lobbyData;
    int firstLevel = 1, firstTickets = 0;  // what a new player begins with

    bool isLobbyDue = true;
};

}  // namespace Tambrel
