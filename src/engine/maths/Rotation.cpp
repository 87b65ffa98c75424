/*
 * Builds rotations from angles, axes and directions, takes them apart again, blends and measures
 * them. Normalise gives an exact zero vector for lengths too small to have a direction, and
 * LookRotation and FromAxis test for it before they go on. Quaternions are built with w first, so
 * {1, 0, 0, 0} is no turn.
 */
#include "engine/maths/Rotation.h"

#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

Quaternion FromAngles(const Vector3& degrees) {
    return FromAxis(Direction::Up, degrees.y) * FromAxis(Direction::Right, degrees.x) *
           FromAxis(Direction::Forward, degrees.z);
}

Vector3 ToAngles(const Quaternion& rotation) {
    const glm::mat3 columns = glm::mat3_cast(glm::normalize(rotation));
    // The third column is where forward ends up: (sin y cos x, -sin x, cos y cos x). The root is
    // never negative, so x can't pass 90 either way: a turn of 120 about x comes back as (60, 180,
    // 180).
    const float sineOfX = -columns[2][1], cosineOfX = std::hypot(columns[2][0], columns[2][2]);
    Vector3 radians(std::atan2(sineOfX, cosineOfX), 0, 0);
    if (cosineOfX < 0.0001f) {  // looking straight up or down: y and z turn about the same axis
        // z stays 0 and y takes up both turns: (90, 50, 20) comes back as (90, 30, 0).
        radians.y = std::atan2(-columns[0][2], columns[0][0]);
    } else {
        radians.y = std::atan2(columns[2][0], columns[2][2]);
        radians.z = std::atan2(columns[0][1], columns[1][1]);
    }
    Vector3 degrees = glm::degrees(radians);
    for (int axis = 0; axis < 3; ++axis) {
        if (degrees[axis] < 0) degrees[axis] += 360;
        if (degrees[axis] >= 360) degrees[axis] = 0;  // a tiny negative angle rounds up to 360
    }
    return degrees;
}

Quaternion LookRotation(const Vector3& forward, const Vector3& up) {
    const Vector3 ahead = Normalise(forward);
    if (ahead == Vector3(0)) return {1, 0, 0, 0};
    Vector3 right = Normalise(glm::cross(up, ahead));
    // `up` is zero or runs along `ahead`, so it can't settle the roll.
    if (right == Vector3(0)) return FromTo(Direction::Forward, ahead);
    return glm::normalize(glm::quat_cast(glm::mat3(right, glm::cross(ahead, right), ahead)));
}

Quaternion FromAxis(const Vector3& axis, float degrees) {
    const Vector3 direction = Normalise(axis);
    if (direction == Vector3(0)) return {1, 0, 0, 0};
    return glm::angleAxis(glm::radians(degrees), direction);
}

Quaternion FromTo(const Vector3& from, const Vector3& to) {
    const Vector3 a = Normalise(from), b = Normalise(to);
    const float cosine = glm::dot(a, b);
    if (cosine < -0.999999f) {  // opposite: any axis across will do
        // Avoids an axis almost along `a`: the cross product would shrink to nothing, and FromAxis
        // would give no turn instead of a half one.
        const Vector3 across = std::abs(a.x) < 0.9f ? Direction::Right : Direction::Up;
        return FromAxis(glm::cross(a, across), 180);
    }
    const Vector3 axis = glm::cross(a, b);
    // (1 + cosine, sine) points at half the angle, which is what a quaternion holds: for 90
    // degrees (1, 1) gives 45. A zero vector on either side ends as no turn.
    return glm::normalize(Quaternion(1 + cosine, axis.x, axis.y, axis.z));
}

Quaternion Slerp(const Quaternion& from, const Quaternion& to, float t) {
    return glm::slerp(from, to, std::clamp(t, 0.0f, 1.0f));
}

Quaternion BlendNormalised(const Quaternion& from, const Quaternion& to, float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    // A quaternion and its negative are the same rotation; this picks the one that makes the way
    // short.
    const Quaternion near = glm::dot(from, to) < 0 ? -to : to;
    return glm::normalize(from * (1 - t) + near * t);
}

float AngleBetween(const Quaternion& a, const Quaternion& b) {
    const float cosine = std::min(std::abs(glm::dot(a, b)), 1.0f);
    // Turns below about 0.16 degrees count as none, since the arc cosine is coarse near 1.
    return cosine > 0.999999f ? 0 : glm::degrees(2 * std::acos(cosine));
}

Vector3 Normalise(const Vector3& vector) {
    const float length = glm::length(vector);
    return length > 0.00001f ? vector / length : Vector3(0);
}

float AngleBetween(const Vector3& a, const Vector3& b) {
    // Steadier than the arc cosine where both point almost the same way.
    return glm::degrees(std::atan2(glm::length(glm::cross(a, b)), glm::dot(a, b)));
}

Vector3 ProjectOnPlane(const Vector3& vector, const Vector3& normal) {
    return vector - ProjectOnVector(vector, normal);
}

Vector3 ProjectOnVector(const Vector3& vector, const Vector3& onto) {
    const float lengthSquared = glm::dot(onto, onto);
    // `onto` may have any length; when it is almost zero, ProjectOnPlane gives its vector back
    // unchanged.
    return lengthSquared < 1e-12f ? Vector3(0) : onto * (glm::dot(vector, onto) / lengthSquared);
}

}  // namespace Engine
