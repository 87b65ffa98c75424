#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The numbers are the plug-in's.
ENGINE_ENUM(NetworkStatus, int, NotReachable = 0, ReachableViaWwan = 1, ReachableViaWiFi = 2)

}  // namespace Tambrel
