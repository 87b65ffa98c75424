#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The looks of the grinding wheel. The player's inventory keeps these numbers: never change one.
ENGINE_ENUM(GrinderSkinType, int, None = 0, Purple = 1, Brown = 2, Red = 3, Ocean = 4, Special = 5, Unicorn = 200)

}  // namespace Tambrel
