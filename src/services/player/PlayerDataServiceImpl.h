/*
 * Declares the player's progress, which is kept in the preferences and moves on by game events:
 * the two private handlers count a match and go to the next level.
 */
#pragma once
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"

namespace Tambrel {

class IGameEventService;
class IPrefsService;

class PlayerDataServiceImpl final : public IPlayerDataService {
public:
    PlayerDataServiceImpl(IPrefsService& prefs, IGameEventService& events);

    int CurrentLevel() const override;
    int MatchesPlayed() const override;
    Tambrel::Skins& Skins() override { return skins; }
    int KeyEarnLatestLevel() const override;
    void WriteKeyEarnLatestLevel() override;
    Engine::DateTime FirstLaunchDateTime() const override;
    void WriteFirstLaunchDateTimeIfNeeded() override;

private:
    void CountMatch();
    void GoToNextLevel();

    IPrefsService& prefs;
    Tambrel::Skins skins;
    // Kept as members because the handlers are bound to this object's address.
    Engine::Subscription preparingResultEnter, preparingLevelExit;
};

}  // namespace Tambrel
