#include "services/feedback/VibrationService.h"

#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

using namespace Engine;

namespace Tambrel {

bool VibrationService::IsVibrationDisabled() const { return prefs.GetBool(PrefsKeys::IsVibrationDisabled, false); }
void VibrationService::SetVibrationDisabled(bool disabled) { prefs.SetBool(PrefsKeys::IsVibrationDisabled, disabled); }

void VibrationService::PlayVibration(HapticKind kind) {
    if (!IsVibrationDisabled()) player.PlayVibration(kind);
}

void VibrationService::SetVibrationDelay(HapticKind kind, float seconds) { player.SetVibrationDelay(kind, seconds); }
void VibrationService::ResetVibrationDelay(HapticKind kind) { player.ResetVibrationDelay(kind); }

}  // namespace Tambrel
