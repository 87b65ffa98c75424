#include "kit_templates/roulette/RouletteService.h"

#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

// One in the future was stored while the clock was wrong, and would hold until that date.
DateTime RouletteService::RouletteStartTime() {
    const DateTime start = CustomPrefs::GetDateTime(RouletteTime);
    return start <= DateTime::Now() ? start : DateTime();
}

void RouletteService::SetRouletteStartTime(DateTime start) {
    CustomPrefs::SetDateTime(RouletteTime, start);
    SetRouletteUpdated(true);
}

bool RouletteService::IsRouletteUpdated() { return CustomPrefs::GetBool(RouletteFreeSpinAvailability); }

void RouletteService::SetRouletteUpdated(bool isUpdated) {
    CustomPrefs::SetBool(RouletteFreeSpinAvailability, isUpdated);
}

TimeSpan RouletteService::TimeLeft(TimeSpan interval) { return interval - (DateTime::Now() - RouletteStartTime()); }

void RouletteService::UpdateTimerStartTime(TimeSpan interval) {
    const DateTime now = DateTime::Now(), start = RouletteStartTime();
    const TimeSpan elapsed = now - start;
    if (elapsed >= std::chrono::days(DaysToUpdateRouletteTimer)) return SetRouletteStartTime(now);
    if (interval > TimeSpan::zero() && elapsed >= interval) SetRouletteStartTime(start + elapsed / interval * interval);
}

}  // namespace Kit
