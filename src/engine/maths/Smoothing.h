#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

// Follows a target as if on a damped spring: it speeds up and slows down softly and never overshoots.
// `velocity` belongs to the caller, who keeps it from frame to frame. `smoothSeconds` is about how long it lags behind.
float SmoothDamp(float current, float target, float& velocity, float smoothSeconds, float deltaSeconds);
// Each of the rotation's four numbers has a velocity of its own.
Quaternion SmoothDamp(const Quaternion& current, const Quaternion& target, Vector4& velocity, float smoothSeconds,
                      float deltaSeconds);

}  // namespace Engine
