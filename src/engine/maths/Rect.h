#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

// A flat box along the axes; y points up.
struct Rect {
    Vector2 min{0}, max{0};

    Vector2 Size() const { return max - min; }
    Vector2 Centre() const { return (min + max) * 0.5f; }
    float Width() const { return max.x - min.x; }
    float Height() const { return max.y - min.y; }
    // From (0, 0) at the lower left corner to (1, 1).
    Vector2 At(const Vector2& share) const { return min + Size() * share; }
    bool Contains(const Vector2& point) const {
        return point.x >= min.x && point.x <= max.x && point.y >= min.y && point.y <= max.y;
    }
    Rect Shared(const Rect& other) const {
        const Vector2 from = glm::max(min, other.min);
        return {from, glm::max(from, glm::min(max, other.max))};
    }
    bool operator==(const Rect&) const = default;
};

}  // namespace Engine
