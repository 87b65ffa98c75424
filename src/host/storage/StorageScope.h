#pragma once
#include "engine/describe/Enumeration.h"

namespace Host {

// Where data belongs: with the player, with this device, or where the system may clear it away.
ENGINE_ENUM(StorageScope, int, Undefined = 0, Roaming = 1, Local = 2, Cache = 3)

}  // namespace Host
