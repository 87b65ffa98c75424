#pragma once
#include "engine/app/Haptics.h"
#include "engine/core/Dictionary.h"

#include <optional>

namespace Tambrel {

// Plays vibrations, and leaves out those that come too soon after another.
class VibrationPlayer {
public:
    static constexpr float MinVibrationDelay = 0.05f;  // seconds

    void PlayVibration(Engine::HapticKind kind);

    // The least time between two of a kind, in real seconds.
    void SetVibrationDelay(Engine::HapticKind kind, float seconds) { vibrationDelays[kind] = seconds; }
    void ResetVibrationDelay(Engine::HapticKind kind) { vibrationDelays.Remove(kind); }

private:
    bool CanPlayVibration(Engine::HapticKind kind) const;

    Engine::Dictionary<Engine::HapticKind, float> vibrationDelays;
    Engine::Dictionary<Engine::HapticKind, double> lastVibrationTime;  // real
    std::optional<double> lastOfAnyKind;                               // in game time: slow motion has fewer of them
};

}  // namespace Tambrel
