#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The kinds of things that a player can own.
ENGINE_ENUM(InventoryItemType, int, None = 0, Cannon = 1, Grindable = 2, Grinder = 3, Target = 4)

}  // namespace Tambrel
