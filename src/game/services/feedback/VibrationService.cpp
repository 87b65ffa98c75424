/*
 * Plays haptics unless the player has turned them off or one came too recently. PlayVibration
 * checks two clocks, one for all kinds together and one for each kind, and updates both only when
 * it plays.
 */
#include "game/services/feedback/VibrationService.h"

#include "engine/loop/Time.h"
#include "game/services/prefs/IPrefsService.h"
#include "game/services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

bool VibrationService::IsVibrationDisabled() const { return prefs.GetBool(PrefsKeys::IsVibrationDisabled, false); }
void VibrationService::SetVibrationDisabled(bool disabled) { prefs.SetBool(PrefsKeys::IsVibrationDisabled, disabled); }

void VibrationService::PlayVibration(HapticKind kind) {
    const auto place = static_cast<size_t>(kind);
    const double now = Time::SinceLaunch();
    // If Light has a delay of 0.5 and played at 10.0, another Light is dropped until 10.5, while
    // Medium needs only shortestPause since the last one. Dropped vibrations aren't played later.
    if (IsVibrationDisabled() || Time::Now() - lastPlayedInGame < shortestPause ||
        now - lastPlayed[place] < leastSeconds[place]) {
        return;
    }
    Haptics::Play(kind);
    lastPlayed[place] = now;
    lastPlayedInGame = Time::Now();
}

// A delay below shortestPause doesn't allow a faster rhythm, because the pause between any two
// vibrations still holds.
void VibrationService::SetVibrationDelay(HapticKind kind, float seconds) {
    leastSeconds[static_cast<size_t>(kind)] = seconds;
}
void VibrationService::ResetVibrationDelay(HapticKind kind) { SetVibrationDelay(kind, shortestPause); }

}  // namespace Tambrel
