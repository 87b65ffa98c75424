#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// Which of the player's switches a sound obeys.
ENGINE_ENUM(SoundType, int, Common = 0, Music)

}  // namespace Tambrel
