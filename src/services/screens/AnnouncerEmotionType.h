#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The faces beside the announcer's words, from the worst to the best of each kind.
ENGINE_ENUM(AnnouncerEmotionType, int, None = 0, Negative_00 = 1, Negative_01 = 2, Negative_02 = 3, Positive_00 = 4,
            Positive_01 = 5, Positive_02 = 6, Positive_03 = 7, Positive_04 = 8)

}  // namespace Tambrel
