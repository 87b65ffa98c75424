#pragma once
#include "engine/app/Haptics.h"

namespace Tambrel {

// Lets the finger feel what happens, never so often that it blurs.
class IVibrationService {
public:
    virtual ~IVibrationService() = default;

    virtual bool IsVibrationDisabled() const = 0;
    virtual void SetVibrationDisabled(bool disabled) = 0;

    virtual void PlayVibration(Engine::HapticKind kind) = 0;
    // The least time between two of a kind, in real seconds.
    virtual void SetVibrationDelay(Engine::HapticKind kind, float seconds) = 0;
    virtual void ResetVibrationDelay(Engine::HapticKind kind) = 0;
};

}  // namespace Tambrel
