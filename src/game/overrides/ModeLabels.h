#pragma once
#include "services/abtests/ControlMode.h"

#include <string>

namespace Tambrel {

// What the developer overlay calls a mode. An error for a number that is none.
namespace ControlModeExtension {
std::string GetRussian(ControlMode controlMode);
}
namespace GrindingModeExtension {
std::string GetRussian(GrindingMode grindingMode);
}

}  // namespace Tambrel
