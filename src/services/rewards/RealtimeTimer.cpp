/*
 * Keeps a countdown as two stored moments, start and finish, so nothing has to run while the game
 * is closed. The timer is active while both keys exist. It needs someone to call Tick, which
 * notices the end, clears the keys and raises onTimeOver.
 */
#include "services/rewards/RealtimeTimer.h"

#include "engine/core/Errors.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

// Both other keys are built from prefsKey, which must stay declared before them, since key has
// been moved away by then.
RealtimeTimer::RealtimeTimer(std::string key, IPrefsService& prefs)
    : prefsKey(std::move(key)),
      startKey(prefsKey + PrefsKeys::Roulette::StartTimeKeyPostfix),
      finishKey(prefsKey + PrefsKeys::Roulette::FinishTimeKeyPostfix),
      prefs(prefs) {}

void RealtimeTimer::Start(float seconds) {
    if (IsTimerActive()) throw InvalidOperation("Trying to Start already active timer with key " + prefsKey);
    const DateTime now = DateTime::UtcNow();
    const auto duration = std::chrono::duration_cast<TimeSpan>(std::chrono::duration<double>(seconds));
    prefs.SetLong(startKey, now.ToStored());
    prefs.SetLong(finishKey, (now + duration).ToStored());
}

void RealtimeTimer::Stop() {
    prefs.DeleteKey(startKey);
    prefs.DeleteKey(finishKey);
}

void RealtimeTimer::Tick() {
    if (!IsTimerActive() || !IsTimeOver()) return;
    // Stopped first, so that a listener may call Start again without an error.
    Stop();
    onTimeOver.Raise();
}

bool RealtimeTimer::IsTimerActive() const { return prefs.HasKey(startKey) && prefs.HasKey(finishKey); }

// One that began in the future was started while the clock was wrong, and would run until that date came.
TimeSpan RealtimeTimer::TimeLeft() const {
    const DateTime start = StartTime(), now = DateTime::UtcNow();
    // Started at 10:00 for two hours, it gives 30 minutes at 11:30 and minus one hour at 13:00.
    return IsTimerActive() && start <= now ? FinishTime() - now : TimeSpan();
}

DateTime RealtimeTimer::StartTime() const { return Read(startKey, DateTime::UtcNow()); }

DateTime RealtimeTimer::FinishTime() const { return Read(finishKey, DateTime()); }  // one that can't be read is over

// The fallback serves twice: for a missing key and for a stored number that gives no date.
DateTime RealtimeTimer::Read(const std::string& key, DateTime fallback) const {
    return DateTime::FromStored(prefs.GetLong(key, fallback.ToStored())).value_or(fallback);
}

}  // namespace Tambrel
