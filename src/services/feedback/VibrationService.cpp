#include "services/feedback/VibrationService.h"

#include "engine/loop/Time.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

void VibrationPlayer::PlayVibration(HapticKind kind) {
    if (!CanPlayVibration(kind)) return;
    Haptics::Play(kind);
    lastVibrationTime[kind] = Time::SinceLaunch();
    lastOfAnyKind = Time::Now();
}

bool VibrationPlayer::CanPlayVibration(HapticKind kind) const {
    if (lastOfAnyKind && Time::Now() - *lastOfAnyKind < MinVibrationDelay) return false;
    const double* last = lastVibrationTime.Find(kind);
    const float* delay = vibrationDelays.Find(kind);
    return !last || Time::SinceLaunch() - *last >= (delay ? *delay : MinVibrationDelay);
}

bool VibrationService::IsVibrationDisabled() const { return prefs.GetBool(PrefsKeys::IsVibrationDisabled, false); }
void VibrationService::SetVibrationDisabled(bool disabled) { prefs.SetBool(PrefsKeys::IsVibrationDisabled, disabled); }

void VibrationService::PlayVibration(HapticKind kind) {
    if (!IsVibrationDisabled()) player.PlayVibration(kind);
}

void VibrationService::SetVibrationDelay(HapticKind kind, float seconds) { player.SetVibrationDelay(kind, seconds); }
void VibrationService::ResetVibrationDelay(HapticKind kind) { player.ResetVibrationDelay(kind); }

}  // namespace Tambrel
