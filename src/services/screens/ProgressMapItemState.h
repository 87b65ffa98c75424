#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

ENGINE_ENUM(ProgressMapItemState, int, None = 0, Incomplete = 1, Current = 2, Complete = 3)

}  // namespace Tambrel
