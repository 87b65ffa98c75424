#include "game/lobby/LobbyUnlockWelcomeNavigationBlock.h"

#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"
#include "services/lobby/ILobbyServices.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "ui/screens/lobby/LobbyNextItemBuyButton.h"
#include "ui/screens/lobby/LobbyPanels.h"

using namespace Engine;

namespace Tambrel {

LobbyUnlockWelcomeNavigationBlock::LobbyUnlockWelcomeNavigationBlock(ILobbyUnlockService& lobbyUnlockService,
                                                                     ICurrencyService& currencyService,
                                                                     IPrefsService& prefsService,
                                                                     IPlayerDataService& playerDataService)
    : lobbyUnlockService(lobbyUnlockService),
      currencyService(currencyService),
      prefsService(prefsService),
      playerDataService(playerDataService),
      lobbyData(DataHub::Lobby()) {}

bool LobbyUnlockWelcomeNavigationBlock::TryRetainNavigation() {
    const int level = playerDataService.CurrentLevel();
    if (!LobbyNextItemBuyButtonContainer::CanShowBuyButton(level)) return false;
    if (!LobbyUnlockServiceExtension::IsBuyingAvailable(lobbyUnlockService, currencyService.GetMoney())) return false;
    if (!IsCooldownPassed(level)) return false;
    LobbyUnlockWelcomePanel::Create();
    WriteShowLevel(level);
    return true;
}

bool LobbyUnlockWelcomeNavigationBlock::IsCooldownPassed(int level) const {
    const int last = prefsService.GetInt(PrefsKeys::Lobby::LobbyUnlockWelcomePanelLatestShowLevel, -1);
    return last < 0 || level - last >= lobbyData.UnlockWelcomePanelShowLevelInterval();
}

void LobbyUnlockWelcomeNavigationBlock::WriteShowLevel(int level) {
    prefsService.SetInt(PrefsKeys::Lobby::LobbyUnlockWelcomePanelLatestShowLevel, level);
}

}  // namespace Tambrel
