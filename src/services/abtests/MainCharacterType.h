#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

ENGINE_ENUM(MainCharacterType, int, None = 0, Kestrum = 1, Pelgo = 2)

}  // namespace Tambrel
