#pragma once
#include "game/level/exit/NavigationBlocksQueue.h"

namespace Tambrel {

class ICurrencyService;
class ILobbyData;
class ILobbyUnlockService;
class IPlayerDataService;
class IPrefsService;

// Every few levels, tells a player who can afford the lobby's next item so. Not among the game's own steps, since its
// lobby sells nothing.
class LobbyUnlockWelcomeNavigationBlock final : public INavigationBlock {
public:
    LobbyUnlockWelcomeNavigationBlock(ILobbyUnlockService& lobbyUnlockService, ICurrencyService& currencyService,
                                      IPrefsService& prefsService, IPlayerDataService& playerDataService);

    bool TryRetainNavigation() override;

private:
    bool IsCooldownPassed(int level) const;
    void WriteShowLevel(int level);

    ILobbyUnlockService& lobbyUnlockService;
    ICurrencyService& currencyService;
    IPrefsService& prefsService;
    IPlayerDataService& playerDataService;
    const ILobbyData& lobbyData;
};

}  // namespace Tambrel
