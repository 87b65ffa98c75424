#pragma once
#include "engine/maths/Vector.h"

#include <limits>

namespace Engine {

// Follows a target as if on a damped spring: it speeds up and slows down softly and never overshoots.
// `velocity` belongs to the caller, who keeps it from frame to frame. `smoothSeconds` is about how long it lags behind.
float SmoothDamp(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds,
                 float maxSpeed = std::numeric_limits<float>::infinity());
Vector3 SmoothDamp(const Vector3& current, const Vector3& target, Vector3& velocity, float smoothSeconds,
                   float deltaSeconds, float maxSpeed = std::numeric_limits<float>::infinity());

// Angles in degrees, the short way round.
float SmoothDampAngle(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds,
                      float maxSpeed = std::numeric_limits<float>::infinity());
// Each of the rotation's four numbers has a velocity of its own.
Quaternion SmoothDamp(const Quaternion& current, const Quaternion& target, Vector4& velocity, float smoothSeconds,
                      float deltaSeconds);

}  // namespace Engine
