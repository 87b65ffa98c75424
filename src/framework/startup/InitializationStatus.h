#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// How the start of a service ended.
ENGINE_ENUM(InitializationStatus, int, None = 0, Success = 1, Failed = 2,
            Warning = 3,  // something is wrong, but the game can go on
            Skipped = 4)

}  // namespace Tambrel
