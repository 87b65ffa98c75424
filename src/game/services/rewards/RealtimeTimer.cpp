/*
 * A timer that lives in the preferences as a start and a finish time in UTC, so it also runs down
 * while the game is closed. Someone must call Tick, for only that notices the end and raises
 * onTimeOver.
 */
#include "game/services/rewards/RealtimeTimer.h"

#include "engine/core/Errors.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

RealtimeTimer::RealtimeTimer(std::string prefsKey, IPrefsService& prefs)
    : startKey(prefsKey + PrefsKeys::Roulette::StartTimeKeyPostfix),
      finishKey(prefsKey + PrefsKeys::Roulette::FinishTimeKeyPostfix),
      prefs(prefs) {}

void RealtimeTimer::Start(float seconds) {
    // A running timer isn't extended: stop it first.
    if (IsTimerActive()) throw InvalidOperation("The timer already runs: " + finishKey);
    const DateTime now = DateTime::UtcNow();
    const auto duration = std::chrono::duration_cast<TimeSpan>(std::chrono::duration<double>(seconds));
    prefs.SetLong(startKey, now.ToStored());
    prefs.SetLong(finishKey, (now + duration).ToStored());
}

// Ends the timer early without raising onTimeOver.
void RealtimeTimer::Stop() {
    prefs.DeleteKey(startKey);
    prefs.DeleteKey(finishKey);
}

void RealtimeTimer::Tick() {
    if (!IsTimerActive() || !IsTimeOver()) return;
    // The keys go first, so that a follower of onTimeOver can start the timer again at once and
    // the event comes once for each run.
    Stop();
    onTimeOver.Raise();
}

bool RealtimeTimer::IsTimerActive() const { return prefs.HasKey(startKey) && prefs.HasKey(finishKey); }

// Zero without a timer, and below zero once the finish has passed and no Tick has cleared it.
TimeSpan RealtimeTimer::TimeLeft() const {
    if (!IsTimerActive()) return {};
    const std::optional<DateTime> finish = DateTime::FromStored(prefs.GetLong(finishKey, 0));
    return finish ? *finish - DateTime::UtcNow() : TimeSpan();  // one that can't be read is over
}

}  // namespace Tambrel
