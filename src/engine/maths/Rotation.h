#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

// Turned about z, then x, then y: positive x aims down, positive y to the right.
Quaternion FromAngles(const Vector3& degrees);
Vector3 ToAngles(const Quaternion& rotation);  // 0 to 360

// The rotation whose forward axis points that way, with its up axis as near to `up` as can be.
Quaternion LookRotation(const Vector3& forward, const Vector3& up = Direction::Up);
Quaternion FromAxis(const Vector3& axis, float degrees);
// The shortest turn that brings one direction onto the other.
Quaternion FromTo(const Vector3& from, const Vector3& to);

Quaternion Slerp(const Quaternion& from, const Quaternion& to, float t);  // t held between 0 and 1
Quaternion BlendNormalised(const Quaternion& from, const Quaternion& to, float t);
float AngleBetween(const Quaternion& a, const Quaternion& b);

// Lengths up to 0.00001 give zero instead of a wild direction.
Vector3 Normalise(const Vector3& vector);
float AngleBetween(const Vector3& a, const Vector3& b);  // 0 to 180
Vector3 ProjectOnPlane(const Vector3& vector, const Vector3& normal);
Vector3 ProjectOnVector(const Vector3& vector, const Vector3& onto);

}  // namespace Engine
