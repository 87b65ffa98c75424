#pragma once
#include "engine/core/Subscriptions.h"
#include "game/lobby/LobbyRoomController.h"
#include "services/lobby/ILobbyServices.h"

namespace Tambrel {

class FadePanel;
class ILobbyData;
class ILobbyFunFairService;
class ILobbyUnlockService;
class IPlayerDataService;
class IPrefsService;
class LobbyAssetService;

// Makes the lobby's room and leads into it: at once, or every few levels by a flight over a fair and a fade.
class LobbyRoomServiceImpl final : public ILobbyRoomService {
public:
    LobbyRoomServiceImpl(const LobbyAssetService& lobbyAssetService, IPrefsService& prefsService,
                         IGameEventService& gameEventService, IPlayerDataService& playerDataService,
                         ILobbyUnlockService& lobbyUnlockService, ILobbyFunFairService& lobbyFunFairService);

    LobbyRoomController* ActiveRoom() const override { return room.Get(); }
    void CreateRoomIfNeeded() override;
    void SetRoomActive(bool isActive) override;

private:
    void ShowItemAfterUnlock(const std::string& itemId);
    void SwitchRoom(bool isActive);

    bool TryWriteFunFairShow();  // whether a flight is due; it then counts as made
    void StartFlight();
    void FadeFunFair(float fadeDuration);
    void HideFunFair();
    void DisposeFadePanel();

    const LobbyAssetService& lobbyAssetService;
    IPrefsService& prefsService;
    IGameEventService& gameEventService;
    IPlayerDataService& playerDataService;
    ILobbyUnlockService& lobbyUnlockService;
    ILobbyFunFairService& lobbyFunFairService;
    const ILobbyData& lobbyData;

    Engine::Ref<LobbyRoomController> room;
    Engine::Ref<FadePanel> fadePanel;
    Engine::Subscription itemUnlockPanelHidden;
    Engine::Subscriptions flightEnds, fadeSteps;
};

}  // namespace Tambrel
