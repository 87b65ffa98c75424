/*
 * Samples straight, quadratic and cubic Bézier curves as lists of points. The curve functions hand
 * a point formula to PointsAlong, which evaluates it at even steps of t. Where a curve has no
 * usable bend or its pivots coincide, a simpler kind takes over.
 */
#include "framework/maths/Bezier.h"

#include "engine/maths/Numbers.h"

namespace Tambrel::Bezier {

namespace {

// With count 4 it samples t = 0.25, 0.5, 0.75 and 1; a count of 0 or less gives an empty list.
std::vector<Vector3> PointsAlong(int count, const auto& pointAt) {
    std::vector<Vector3> points;
    for (int i = 1; i <= count; ++i) points.push_back(pointAt(static_cast<float>(i) / static_cast<float>(count)));
    return points;
}

}  // namespace

Vector3 GetLinearPoint(const Vector3& start, const Vector3& end, float t) { return start + (end - start) * t; }

Vector3 GetQuadraticPoint(const Vector3& start, const Vector3& end, const Vector3& pivot, float t) {
    const float u = 1 - t;
    return u * u * start + 2 * u * t * pivot + t * t * end;
}

Vector3 GetCubicPoint(const Vector3& start, const Vector3& end, const Vector3& pivot1, const Vector3& pivot2, float t) {
    const float u = 1 - t;
    return u * u * u * start + 3 * u * u * t * pivot1 + 3 * u * t * t * pivot2 + t * t * t * end;
}

std::vector<Vector3> GetLinearCurve(const Vector3& start, const Vector3& end, int count) {
    return PointsAlong(count, [&](float t) { return GetLinearPoint(start, end, t); });
}

std::vector<Vector3> GetQuadraticCurve(const Vector3& start, const Vector3& end, const Vector3& pivot, int count) {
    return PointsAlong(count, [&](float t) { return GetQuadraticPoint(start, end, pivot, t); });
}

std::vector<Vector3> GetQuadraticCurve(const Vector3& start, const Vector3& end, float curviness, int count) {
    const Vector3 middle = (start + end) / 2.0f;
    const Engine::Vector2 back(middle - end);
    const float length = glm::length(back);
    if (curviness == 0 || length == 0) return GetLinearCurve(start, end, count);  // straight along z has no "beside"
    // From (0, 0, 0) to (4, 0, 0) at curviness 1, back is (-2, 0), stretch is 1 and the pivot is
    // (2, -2, 0), to the right of the way; a negative curviness bends to the left.
    const float stretch = glm::distance(start, end) / 2 * curviness / length;
    return GetQuadraticCurve(start, end, Vector3(middle.x - back.y * stretch, middle.y + back.x * stretch, 0), count);
}

std::vector<Vector3> GetCubicCurve(const Vector3& start, const Vector3& end, const Vector3& pivot1,
                                   const Vector3& pivot2, int count) {
    // The quadratic is flatter than a cubic with equal pivots: halfway, the pivot weighs 1/2
    // instead of 3/4.
    if (Engine::AboutEqual(pivot1, pivot2)) return GetQuadraticCurve(start, end, pivot1, count);
    return PointsAlong(count, [&](float t) { return GetCubicPoint(start, end, pivot1, pivot2, t); });
}

}  // namespace Tambrel::Bezier
