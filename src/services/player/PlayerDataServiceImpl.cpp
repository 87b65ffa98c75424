#include "services/player/PlayerDataServiceImpl.h"

#include "services/events/GameEvents.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

// Nothing when it was never written, or can't be read any more.
static std::optional<DateTime> ReadFirstLaunch(const IPrefsService& prefs) {
    const int64_t stored = prefs.GetLong(PrefsKeys::FirstLaunchTimestamp, 0);
    return stored ? DateTime::FromStored(stored) : std::nullopt;
}

PlayerDataServiceImpl::PlayerDataServiceImpl(IPrefsService& prefs, IGameEventService& events)
    : prefs(prefs), skins(prefs) {
    ResultEvents& level = events.ResultEvents;
    preparingResultEnter = level.PreparingResultEnter.Subscribe({this, &PlayerDataServiceImpl::CountMatch});
    preparingLevelExit = level.PreparingLevelExit.Subscribe({this, &PlayerDataServiceImpl::GoToNextLevel});
}

int PlayerDataServiceImpl::CurrentLevel() const { return prefs.GetCount(PrefsKeys::CurrentLevel, 1); }
int PlayerDataServiceImpl::MatchesPlayed() const { return prefs.GetCount(PrefsKeys::MatchesPlayed); }

int PlayerDataServiceImpl::KeyEarnLatestLevel() const { return prefs.GetCount(PrefsKeys::LatestKeyEarnLevel, -1); }
void PlayerDataServiceImpl::WriteKeyEarnLatestLevel() { prefs.SetInt(PrefsKeys::LatestKeyEarnLevel, CurrentLevel()); }

DateTime PlayerDataServiceImpl::FirstLaunchDateTime() const {
    if (const std::optional<DateTime> time = ReadFirstLaunch(prefs)) return *time;
    throw InvalidOperation("The time of the first launch isn't known yet.");
}

// A first launch that is still to come was stored while the clock was wrong, and the reminders would wait for it.
void PlayerDataServiceImpl::WriteFirstLaunchDateTimeIfNeeded() {
    const std::optional<DateTime> known = ReadFirstLaunch(prefs);
    if (known && *known <= DateTime::Now()) return;
    prefs.SetLong(PrefsKeys::FirstLaunchTimestamp, DateTime::Now().ToStored());
}

void PlayerDataServiceImpl::CountMatch() { prefs.AddToCount(PrefsKeys::MatchesPlayed, 1); }

void PlayerDataServiceImpl::GoToNextLevel() {
    const int finished = CurrentLevel();
    prefs.AddToCount(PrefsKeys::CurrentLevel, 1, 1);
    prefs.SetInt(PrefsKeys::WonLevel::Number, 0);  // or a player who is put back there would have won it already
    CurrentLevelChanged.Raise(finished);
}

}  // namespace Tambrel
