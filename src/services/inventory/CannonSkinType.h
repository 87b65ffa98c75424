#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The looks of the cannon. The player's inventory keeps these numbers: never change one.
ENGINE_ENUM(CannonSkinType, int, None = 0, Star = 1, Gold = 2, Ocean = 3, Candy = 4, Unicorn = 200)

}  // namespace Tambrel
