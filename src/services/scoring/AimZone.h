#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// How good an aim was, the best first.
ENGINE_ENUM(AimZone, int, None = 0, Green = 1, LightGreen1 = 2, LightGreen2 = 3, Yellow1 = 4, Yellow2 = 5, Yellow3 = 6,
            Last = Yellow3)

}  // namespace Tambrel
