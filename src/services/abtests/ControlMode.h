#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// How the player grinds; each mode is an input together with a behaviour of the toy.
ENGINE_ENUM(ControlMode, int, None = 0, InvisibleStick = 1, VisibleStick = 2, AutoRotate = 3, AutoRotateAndTilt = 4)

// Where the finger is felt.
ENGINE_ENUM(InputMode, int, None = 0, InvisibleStick = 1, VisibleStick = 2)

// What the toy does by itself.
ENGINE_ENUM(GrindingMode, int, None = 0, Manual = 1, AutoRotate = 2, AutoRotateAndTilt = 3)

constexpr InputMode GetInputMode(ControlMode mode) {
    switch (mode) {
        case ControlMode::InvisibleStick:
        case ControlMode::AutoRotate:
        case ControlMode::AutoRotateAndTilt: return InputMode::InvisibleStick;
        case ControlMode::VisibleStick: return InputMode::VisibleStick;
        default: return InputMode::None;
    }
}

constexpr GrindingMode GetGrindingMode(ControlMode mode) {
    switch (mode) {
        case ControlMode::InvisibleStick:
        case ControlMode::VisibleStick: return GrindingMode::Manual;
        case ControlMode::AutoRotate: return GrindingMode::AutoRotate;
        case ControlMode::AutoRotateAndTilt: return GrindingMode::AutoRotateAndTilt;
        default: return GrindingMode::None;
    }
}

}  // namespace Tambrel
