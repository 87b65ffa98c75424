#include "game/lobby/LobbyRoomServiceImpl.h"

#include "game/assets/LobbyAssetService.h"
#include "game/lobby/LobbyFunFairController.h"
#include "game/lobby/characters/SupportingCharactersAnimations.h"
#include "services/SceneRoots.h"
#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"
#include "services/events/GameEvents.h"
#include "services/lobby/ILobbyServices.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "ui/framework/FadePanel.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

LobbyRoomServiceImpl::LobbyRoomServiceImpl(const LobbyAssetService& lobbyAssetService, IPrefsService& prefsService,
                                           IGameEventService& gameEventService, IPlayerDataService& playerDataService,
                                           ILobbyUnlockService& lobbyUnlockService,
                                           ILobbyFunFairService& lobbyFunFairService)
    : lobbyAssetService(lobbyAssetService),
      prefsService(prefsService),
      gameEventService(gameEventService),
      playerDataService(playerDataService),
      lobbyUnlockService(lobbyUnlockService),
      lobbyFunFairService(lobbyFunFairService),
      lobbyData(DataHub::Lobby()) {
    itemUnlockPanelHidden = gameEventService.LobbyEvents.ItemUnlockPanelHidden.Subscribe(
        {this, &LobbyRoomServiceImpl::ShowItemAfterUnlock});
}

void LobbyRoomServiceImpl::ShowItemAfterUnlock(const std::string& itemId) {
    if (room) room->Show(itemId);
    gameEventService.LobbyEvents.ItemShowedAfterUnlock.Raise(itemId);
}

void LobbyRoomServiceImpl::CreateRoomIfNeeded() {
    if (room) return;
    room = &lobbyAssetService.InstantiateRoom(SceneRoots::Instance().Game.Get());
    room->Initialize();

    // In the order of selling, so that of a thing's upgrades the latest one stays.
    std::vector<std::pair<int, std::string>> bought;
    for (const std::string& id : lobbyUnlockService.GetUnlockedItemIds()) {
        bought.emplace_back(lobbyUnlockService.GetItemOrderIndex(id), id);
    }
    std::ranges::sort(bought);
    for (const auto& [place, id] : bought) room->Show(id);
    room->Owner().SetActive(false);
}

void LobbyRoomServiceImpl::SetRoomActive(bool isActive) {
    const bool isShown = room->Owner().IsActiveSelf() || lobbyFunFairService.IsFunFairCameraFlyActive();
    if (isShown == isActive) return;
    if (!isActive) {
        flightEnds.End();
        HideFunFair();
        DisposeFadePanel();
    } else if (TryWriteFunFairShow()) {
        return StartFlight();
    }
    SwitchRoom(isActive);
}

void LobbyRoomServiceImpl::SwitchRoom(bool isActive) {
    room->Owner().SetActive(isActive);
    gameEventService.LobbyEvents.RoomSetActive.Raise(isActive);
    if (isActive) room->SupportingCharactersAnimations().ResetCharacters();
}

bool LobbyRoomServiceImpl::TryWriteFunFairShow() {
    const int last = prefsService.GetInt(PrefsKeys::Lobby::FunFairLatestShowLevel, -1);
    const int level = playerDataService.CurrentLevel();
    if (last >= 0 && level - last < lobbyData.FunFairShowLevelInterval()) return false;
    prefsService.SetInt(PrefsKeys::Lobby::FunFairLatestShowLevel, level);
    return true;
}

void LobbyRoomServiceImpl::StartFlight() {
    constexpr int firstLevelToSkip = 3;
    constexpr float skipFadeSeconds = 0.5f;
    LobbyEvents& events = gameEventService.LobbyEvents;
    flightEnds.Add(events.FunFairCameraFlyFinishBegan, {this, &LobbyRoomServiceImpl::FadeFunFair});
    flightEnds.Add(events.FunFairSkipRequested, [this] {
        if (playerDataService.CurrentLevel() >= firstLevelToSkip) FadeFunFair(skipFadeSeconds);
    });

    lobbyFunFairService.CreateFunFairIfNeeded();
    LobbyFunFairController& funFair = *lobbyFunFairService.ActiveLobbyFunFair();
    funFair.Owner().SetActive(true);
    funFair.RunCameraFly();
}

void LobbyRoomServiceImpl::FadeFunFair(float fadeDuration) {
    flightEnds.End();  // one fade a flight
    if (fadePanel) throw InvalidOperation("The lobby is fading already.");
    fadePanel = &FadePanel::CreateAndRun(fadeDuration);
    fadeSteps.Add(fadePanel->FadeInFinished, [this](FadePanel&) {
        HideFunFair();
        SwitchRoom(true);
    });
    fadeSteps.Add(fadePanel->FadeOutFinished, [this](FadePanel&) { DisposeFadePanel(); });
}

void LobbyRoomServiceImpl::HideFunFair() {
    if (LobbyFunFairController* funFair = lobbyFunFairService.ActiveLobbyFunFair()) funFair->Owner().SetActive(false);
}

void LobbyRoomServiceImpl::DisposeFadePanel() {
    fadeSteps.End();
    if (fadePanel) fadePanel->Owner().Destroy();
    fadePanel = nullptr;
}

}  // namespace Tambrel
