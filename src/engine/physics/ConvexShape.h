#pragma once
#include "engine/maths/Geometry.h"

#include <optional>
#include <span>

namespace Engine {

// The hull of some points, made larger all round by a radius: one point and a radius are a ball, two a capsule, eight
// corners a box. The points belong to whoever made it.
struct ConvexShape {
    std::span<const Vector3> points;
    float radius = 0;

    Bounds WorldBounds() const;
};

// How far two shapes are from each other.
struct Gap {
    double distance = 0;  // 0 or less when they overlap
    Vector3 point{0};     // of the second shape, nearest to the first; meaningless when they overlap
    Vector3 normal{0};    // from there towards the first; zero when the hulls overlap
};
Gap GapBetween(const ConvexShape& first, const ConvexShape& second);
bool Overlap(const ConvexShape& first, const ConvexShape& second);

// Where a shape that moves in a straight line meets another; none when it misses. `direction` has length 1 or 0.
struct Contact {
    bool wasTouching = false;  // they overlap before anything moves; point and normal mean nothing then
    float distance = 0;
    Vector3 point{0}, normal{0};
};
std::optional<Contact> Sweep(const ConvexShape& moving, const Vector3& direction, float distance,
                             const ConvexShape& other);

// Whether a box that moves in a straight line touches another on its way. Quick, to leave out most of the rest.
bool Reaches(const Bounds& moving, const Vector3& direction, float distance, const Bounds& other);

}  // namespace Engine
