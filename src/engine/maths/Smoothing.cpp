#include "engine/maths/Smoothing.h"

#include <glm/geometric.hpp>

#include <algorithm>

namespace Engine {

// A critically damped spring, with a polynomial in place of the exponential: steady for steps of any length.
float SmoothDamp(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds) {
    if (deltaSeconds <= 0) return current;
    const float stiffness = 2 / std::max(smoothSeconds, 0.0001f);
    const float x = stiffness * deltaSeconds;
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float away = current - target;
    const float pull = (velocity + stiffness * away) * deltaSeconds;
    velocity = (velocity - stiffness * pull) * decay;
    const float next = target + (away + pull) * decay;
    if ((target - current) * (next - target) <= 0) return next;
    velocity = 0;  // it would overshoot
    return target;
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
