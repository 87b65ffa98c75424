#include "engine/maths/Smoothing.h"

#include "engine/maths/Numbers.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

float Length(float number) { return std::abs(number); }
float Length(const Vector3& vector) { return glm::length(vector); }
float Dot(float a, float b) { return a * b; }
float Dot(const Vector3& a, const Vector3& b) { return glm::dot(a, b); }

// A critically damped spring, with a polynomial in place of the exponential: steady for steps of any length.
template <class V>
V Follow(const V& current, V target, V& velocity, float smoothSeconds, float deltaSeconds, float maxSpeed) {
    if (deltaSeconds <= 0) return current;
    smoothSeconds = std::max(smoothSeconds, 0.0001f);
    const float stiffness = 2 / smoothSeconds;
    const float x = stiffness * deltaSeconds;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);

    const V wanted = target;
    V away = current - target;
    if (const float length = Length(away), longest = maxSpeed * smoothSeconds; length > longest) {
        away *= longest / length;
    }
    target = current - away;

    const V pull = (velocity + stiffness * away) * deltaSeconds;
    velocity = (velocity - stiffness * pull) * decay;
    const V next = target + (away + pull) * decay;
    if (Dot(wanted - current, next - wanted) > 0) {
        velocity = V(0);
        return wanted;
    }
    return next;
}

}  // namespace

float SmoothDamp(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds,
                 float maxSpeed) {
    return Follow(current, target, velocity, smoothSeconds, deltaSeconds, maxSpeed);
}

Vector3 SmoothDamp(const Vector3& current, const Vector3& target, Vector3& velocity, float smoothSeconds,
                   float deltaSeconds, float maxSpeed) {
    return Follow(current, target, velocity, smoothSeconds, deltaSeconds, maxSpeed);
}

float SmoothDampAngle(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds,
                      float maxSpeed) {
    return Follow(current, current + ShortestTurn(current, target), velocity, smoothSeconds, deltaSeconds, maxSpeed);
}

Quaternion SmoothDamp(const Quaternion& current, const Quaternion& target, Vector4& velocity, float smoothSeconds,
                      float deltaSeconds) {
    const Quaternion near = glm::dot(current, target) > 0 ? target : -target;  // both are the same rotation
    Quaternion next = current;
    for (int i = 0; i < 4; ++i) next[i] = SmoothDamp(current[i], near[i], velocity[i], smoothSeconds, deltaSeconds);
    const float length = glm::length(next);
    return length > 0.00001f ? next / length : current;
}

}  // namespace Engine
