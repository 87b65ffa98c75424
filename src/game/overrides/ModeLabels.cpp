/*
 * Turns control modes and grinding modes into Russian labels, and throws for a value that has
 * none.
 */
#include "game/overrides/ModeLabels.h"

#include "engine/core/Errors.h"

using namespace Engine;

namespace Tambrel {

std::string ControlModeExtension::GetRussian(ControlMode controlMode) {
    // There is no default case, so a compiler can warn about a new mode without a label.
    switch (controlMode) {
        case ControlMode::None: return "Выключено";
        case ControlMode::InvisibleStick: return "Невидимый джойстик";
        case ControlMode::VisibleStick: return "Видимый джойстик";
        case ControlMode::AutoRotate: return "Автовращение";
        case ControlMode::AutoRotateAndTilt: return "Автовращение и автонаклон";
    }
    throw ArgumentOutOfRange("controlMode");
}

std::string GrindingModeExtension::GetRussian(GrindingMode grindingMode) {
    switch (grindingMode) {
        case GrindingMode::None: return "Выключено";
        case GrindingMode::Manual: return "Ручной";
        case GrindingMode::AutoRotate: return "Автоматический";
        case GrindingMode::AutoRotateAndTilt: return "Автоматический с наклоном";
    }
    // Reached when the value matches no case, which a cast from a number can bring about.
    throw ArgumentOutOfRange("grindingMode");
}

}  // namespace Tambrel
