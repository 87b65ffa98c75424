#include "engine/meshes/Spline.h"

#include "engine/maths/Rotation.h"

#include <algorithm>

namespace Engine {

namespace {

constexpr size_t stepsPerPoint = 64;

}  // namespace

void Spline::Describe(Describer<Spline>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Spline, points);
}
ENGINE_REGISTER(Spline);

void Spline::SetPoints(std::vector<Vector3> newPoints) {
    points = std::move(newPoints);
    distances.clear();
}

void Spline::Refresh() {
    distances.assign(1, 0);
    const size_t steps = points.size() < 2 ? 0 : (points.size() - 1) * stepsPerPoint;
    Vector3 last = PointAt(0);
    for (size_t i = 1; i <= steps; ++i) {
        const Vector3 next = PointAt(static_cast<float>(i) / static_cast<float>(steps));
        distances.push_back(distances.back() + glm::distance(last, next));
        last = next;
    }
}

float Spline::Length() const {
    if (distances.empty()) const_cast<Spline*>(this)->Refresh();
    return distances.back();
}

float Spline::ParameterAt(float distance) const {
    const float length = Length();
    if (distance <= 0 || length <= 0) return 0;
    if (distance >= length) return 1;
    const auto next = std::ranges::upper_bound(distances, distance);
    const float before = *(next - 1);
    const auto step = static_cast<float>(next - distances.begin() - 1);
    return (step + (distance - before) / (*next - before)) / static_cast<float>(distances.size() - 1);
}

Vector3 Spline::PointAt(float t) const { return Pose().PointToWorld(LocalPointAt(t)); }

Quaternion Spline::RotationAt(float t) const {
    const float step = 0.001f, at = std::clamp(t, step, 1 - step);
    const Vector3 ahead = PointAt(at + step) - PointAt(at - step);
    return LookRotation(ahead, Pose().Up());
}

// Between two points the curve leaves the first in the direction from the one before it to the second, and so on.
Vector3 Spline::LocalPointAt(float t) const {
    if (points.empty()) return Vector3(0);
    const size_t last = points.size() - 1;
    const float place = std::clamp(t, 0.0f, 1.0f) * static_cast<float>(last);
    const size_t i = std::min(static_cast<size_t>(place), last ? last - 1 : 0);
    const float u = place - static_cast<float>(i);
    const Vector3 &b = points[i], &c = points[std::min(i + 1, last)];
    const Vector3 a = i ? points[i - 1] : 2.0f * b - c, d = i + 2 <= last ? points[i + 2] : 2.0f * c - b;
    return b + 0.5f * u * (c - a + u * (2.0f * a - 5.0f * b + 4.0f * c - d + u * (3.0f * (b - c) + d - a)));
}

}  // namespace Engine
