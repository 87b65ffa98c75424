#pragma once
#include "engine/maths/Vector.h"

#include <vector>

// Curves from a start to an end that bend towards their pivots.
namespace Tambrel::Bezier {

using Engine::Vector3;

// `t` goes from 0 at the start to 1 at the end.
Vector3 GetLinearPoint(const Vector3& start, const Vector3& end, float t);
Vector3 GetQuadraticPoint(const Vector3& start, const Vector3& end, const Vector3& pivot, float t);
Vector3 GetCubicPoint(const Vector3& start, const Vector3& end, const Vector3& pivot1, const Vector3& pivot2, float t);

// So many points in equal steps of `t`. The start isn't one of them; the end is the last.
std::vector<Vector3> GetLinearCurve(const Vector3& start, const Vector3& end, int count);
std::vector<Vector3> GetQuadraticCurve(const Vector3& start, const Vector3& end, const Vector3& pivot, int count);
// With a pivot beside the middle, in the plane z = 0: at curviness 1 it is as far from there as the ends are.
std::vector<Vector3> GetQuadraticCurve(const Vector3& start, const Vector3& end, float curviness, int count);
// Two pivots in one place count as one.
std::vector<Vector3> GetCubicCurve(const Vector3& start, const Vector3& end, const Vector3& pivot1,
                                   const Vector3& pivot2, int count);

}  // namespace Tambrel::Bezier
