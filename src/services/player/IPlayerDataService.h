#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Event.h"

namespace Tambrel {

class Skins;

// How far the player is.
class IPlayerDataService {
public:
    virtual ~IPlayerDataService() = default;

    Engine::Event<int> CurrentLevelChanged;  // the level that was left

    virtual int CurrentLevel() const = 0;  // from 1
    virtual int MatchesPlayed() const = 0;
    virtual Tambrel::Skins& Skins() = 0;

    // The level on which the player last hit a key; -1 before the first. One level gives one key.
    virtual int KeyEarnLatestLevel() const = 0;
    virtual void WriteKeyEarnLatestLevel() = 0;

    // An error before it was written.
    virtual Engine::DateTime FirstLaunchDateTime() const = 0;
    virtual void WriteFirstLaunchDateTimeIfNeeded() = 0;
};

}  // namespace Tambrel
