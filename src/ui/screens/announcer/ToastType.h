#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// On which occasion the announcer speaks.
ENGINE_ENUM(ToastType, int, None = 0, Smile = 1, Joy = 2, Fail = 3, Anger = 4, GrindIncorrectNegative = 7,
            ShootPositive = 8, ShootNeutral = 9, ShootNegative = 10)

}  // namespace Tambrel
