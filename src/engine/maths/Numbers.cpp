/*
 * Compares numbers and vectors with a tolerance, rounds, and finds shares; vectors are compared by
 * the distance between them, not number by number.
 */
#include "engine/maths/Numbers.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {

namespace {

// Squared, so that AreNear needs no root.
constexpr float nearSquared = 9.99999944e-11f;

template <class V>
bool AreNear(const V& a, const V& b) {
    const V apart = a - b;
    return glm::dot(apart, apart) < nearSquared;
}

}  // namespace

bool AboutEqual(float a, float b) {
    const float byShare = 1e-6f * std::max(std::abs(a), std::abs(b));
    // The first test also lets equal infinities through, whose difference is not a number. At 1000
    // the allowance is 0.001.
    return a == b || std::abs(a - b) < std::max(byShare, 8 * std::numeric_limits<float>::denorm_min());
}

bool AboutEqual(const Vector2& a, const Vector2& b) { return AreNear(a, b); }
bool AboutEqual(const Vector3& a, const Vector3& b) { return AreNear(a, b); }
bool AboutEqual(const Vector4& a, const Vector4& b) { return AreNear(a, b); }

int Round(double number) { return static_cast<int>(std::nearbyint(number)); }

float ShareBetween(float from, float to, float value) {
    // Works downwards too: from 10 to 0, the value 4 gives 0.6.
    return from == to ? 0 : std::clamp((value - from) / (to - from), 0.0f, 1.0f);
}

}  // namespace Engine
