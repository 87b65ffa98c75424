#include "services/feedback/VibrationPlayer.h"

#include "engine/loop/Time.h"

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

}  // namespace Tambrel
