#include "samples/LobbyWorkbench.h"

#include "game/GameManager.h"
#include "game/lobby/LobbyUnlockWelcomeNavigationBlock.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"
#include "services/lobby/ILobbyServices.h"
#include "services/player/ICurrencyService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/screens/IScreenService.h"
#include "services/screens/ScreenType.h"

using namespace Engine;

namespace Tambrel {

void LobbyWorkbench::Describe(Describer<LobbyWorkbench>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyWorkbench, lobbyData, firstLevel, firstTickets);
}
ENGINE_REGISTER(LobbyWorkbench);

void LobbyWorkbench::OnWake() {
    DataHub::SetLobby(lobbyData);
    GiveHeadStart();
}

void LobbyWorkbench::OnEnable() {
    ListenTo(GameManager::OnGameStateWillChange(), [](GameManager&, GameStateType next) {
        ILobbyRoomService& lobby = ServicesHub::Instance().LobbyRoomService();
        if (next != GameStateType::None && lobby.ActiveRoom()) lobby.SetRoomActive(false);
    });
    ListenTo(GameManager::OnGameStateChanged(), [this](GameManager& game) {
        if (isLobbyDue && game.GameState() == GameStateType::Grinding) EnterLobby();
    });

    IGameEventService& events = ServicesHub::Instance().GameEventService();
    ListenTo(events.ResultEvents.PreparingLevelExit, [this] { isLobbyDue = true; });
    ListenTo(events.LobbyEvents.RoomSetActive, [this](bool isActive) {
        if (isActive) ShowMenu();
    });
}

void LobbyWorkbench::GiveHeadStart() const {
    ServicesHub& hub = ServicesHub::Instance();
    if (hub.PrefsService().HasKey(PrefsKeys::CurrentLevel)) return;
    hub.PrefsService().SetInt(PrefsKeys::CurrentLevel, firstLevel);
    hub.CurrencyService().EarnMoney(firstTickets);
}

// The game has no state for its lobby. So the level that it has just begun is taken away, and it waits in none.
void LobbyWorkbench::EnterLobby() {
    isLobbyDue = false;
    GameManager::Instance()->RequestGameState(GameStateType::None);
    ServicesHub& hub = ServicesHub::Instance();
    hub.ScreenService().DestroyActiveScreens();
    hub.LevelService().DisposeActiveLevel();
    hub.LobbyRoomService().CreateRoomIfNeeded();
    hub.LobbyRoomService().SetRoomActive(true);
}

void LobbyWorkbench::ShowMenu() const {
    ServicesHub& hub = ServicesHub::Instance();
    hub.ScreenService().ShowScreen(ScreenType::Menu);
    LobbyUnlockWelcomeNavigationBlock(hub.LobbyUnlockService(), hub.CurrencyService(), hub.PrefsService(),
                                      hub.PlayerDataService())
        .TryRetainNavigation();
}

}  // namespace Tambrel
