#pragma once
#include "engine/maths/Vector.h"

#include <glm/common.hpp>

#include <limits>
#include <optional>

namespace Engine {

// A flat boundless surface. The normal has length 1; points on its side have a positive distance.
struct Plane {
    Vector3 normal = Direction::Up;
    float offset = 0;  // distance of the origin

    Plane() = default;
    Plane(const Vector3& normal, float offset) : normal(normal), offset(offset) {}
    Plane(const Vector3& normal, const Vector3& point);

    float Distance(const Vector3& point) const { return glm::dot(normal, point) + offset; }
    Vector3 Nearest(const Vector3& point) const { return point - normal * Distance(point); }
};

struct Ray {
    Vector3 origin{0};
    Vector3 direction = Direction::Forward;  // length 1

    Vector3 At(float distance) const { return origin + direction * distance; }
    // Where it meets the plane: negative when that lies behind it; none when it runs alongside.
    std::optional<float> DistanceTo(const Plane& plane) const;
};

// A box along the axes. Empty until it has taken in a point.
struct Bounds {
    Vector3 min{std::numeric_limits<float>::max()};
    Vector3 max{std::numeric_limits<float>::lowest()};

    bool IsEmpty() const { return min.x > max.x; }
    Vector3 Centre() const { return IsEmpty() ? Vector3(0) : (min + max) * 0.5f; }
    Vector3 Size() const { return IsEmpty() ? Vector3(0) : max - min; }
    void Add(const Vector3& point) {
        min = glm::min(min, point);
        max = glm::max(max, point);
    }
    void Add(const Bounds& other);
    bool Touches(const Bounds& other) const;
    // The box around this one after it was moved and turned.
    Bounds Transformed(const Matrix4& matrix) const;
};

}  // namespace Engine
