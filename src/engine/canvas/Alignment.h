#pragma once
#include "engine/describe/Enumeration.h"
#include "engine/maths/Vector.h"

namespace Engine {

ENGINE_ENUM(Alignment, int, UpperLeft = 0, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft,
            LowerCenter, LowerRight)

// Shares of the free space that lie to the left and above.
inline Vector2 SpaceBefore(Alignment alignment) {
    const int place = static_cast<int>(alignment);
    return Vector2(place % 3, place / 3) * 0.5f;
}

}  // namespace Engine
