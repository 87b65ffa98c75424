#include "engine/maths/Geometry.h"

#include <glm/common.hpp>
#include <glm/geometric.hpp>

#include <cmath>

namespace Engine {

Plane::Plane(const Vector3& normal, const Vector3& point) : normal(normal), offset(-glm::dot(normal, point)) {}

std::optional<float> Ray::DistanceTo(const Plane& plane) const {
    const float approach = glm::dot(direction, plane.normal);
    if (std::abs(approach) < 1e-7f) return std::nullopt;
    return -plane.Distance(origin) / approach;
}

void Bounds::Add(const Bounds& other) {
    min = glm::min(min, other.min);
    max = glm::max(max, other.max);
}

bool Bounds::Touches(const Bounds& other) const {
    return glm::all(glm::lessThanEqual(min, other.max)) && glm::all(glm::greaterThanEqual(max, other.min));
}

Bounds Bounds::Transformed(const Matrix4& matrix) const {
    if (IsEmpty()) return *this;
    const Vector3 centre = matrix * Vector4(Centre(), 1);
    const glm::mat3 turn(matrix);
    const Vector3 half = Size() * 0.5f;
    const Vector3 reach = glm::abs(turn[0]) * half.x + glm::abs(turn[1]) * half.y + glm::abs(turn[2]) * half.z;
    return {centre - reach, centre + reach};
}

}  // namespace Engine
