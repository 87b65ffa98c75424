/*
 * Draws numbers, points and rotations from one 64-bit state that Next moves on, so the same seed
 * and the same calls give the same results. The points and rotations are drawn again until they
 * fit, so they use up a varying number of draws.
 */
#include "engine/maths/Random.h"

#include <glm/geometric.hpp>

namespace Engine {

Random& Random::Shared() {
    static Random shared;
    return shared;
}

void Random::Seed(uint64_t seed) { state = seed; }

// SplitMix64: every seed is a good one, and neighbouring seeds give unrelated numbers.
uint64_t Random::Next() {
    uint64_t mixed = (state += 0x9e3779b97f4a7c15);
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    return mixed ^ (mixed >> 31);
}

int Random::Int(int from, int below) {
    if (below <= from) return from;
    // Widened first, since the span between far ends doesn't fit in an int. From -2 to below 3 it
    // is 5, and the remainders 0 to 4 give -2 to 2.
    const auto span = static_cast<uint64_t>(static_cast<int64_t>(below) - from);
    return static_cast<int>(from + static_cast<int64_t>(Next() % span));
}

float Random::Float(float from, float to) {
    constexpr double steps = (1 << 24) - 1;
    // The top 24 bits over their highest value, so that both 0 and 1 can come.
    const double share = static_cast<double>(Next() >> 40) / steps;
    return static_cast<float>(from + (static_cast<double>(to) - from) * share);
}

Vector2 Random::InUnitCircle() {
    while (true) {
        const Vector2 point(Float(-1, 1), Float(-1, 1));
        if (glm::dot(point, point) <= 1) return point;
    }
}

Vector3 Random::InUnitSphere() {
    while (true) {
        const Vector3 point(Float(-1, 1), Float(-1, 1), Float(-1, 1));
        if (glm::dot(point, point) <= 1) return point;
    }
}

Vector3 Random::OnUnitSphere() {
    while (true) {
        const Vector3 point = InUnitSphere();
        if (const float length = glm::length(point); length > 0.01f) return point / length;
    }
}

Quaternion Random::Rotation() {
    while (true) {
        const Quaternion rotation(Float(-1, 1), Float(-1, 1), Float(-1, 1), Float(-1, 1));
        const float length = glm::length(rotation);
        // Only points within the four-dimensional ball count; normalising those from the corners
        // too would favour some rotations.
        if (length > 0.01f && length <= 1) return rotation / length;
    }
}

}  // namespace Engine
