#include "game/shooting/cannon/CurveProjectile.h"

#include "engine/maths/Rotation.h"
#include "engine/meshes/Spline.h"

using namespace Engine;

namespace Tambrel {

void CurveProjectile::SetCurve(const Spline& newCurve) { curve = &newCurve; }

float CurveProjectile::DistanceOnCurve(float seconds) const {
    return Velocity() * seconds - glm::distance(InitialPosition, curve->PointAt(0));
}

Vector3 CurveProjectile::CalcPosition(float seconds) const {
    const float distance = DistanceOnCurve(seconds);
    const Vector3 entry = curve->PointAt(0);
    if (distance < 0) return entry + Normalise(entry - InitialPosition) * distance;
    const float t = curve->ParameterAt(distance);
    const float beyondEnd = std::max(distance - curve->Length(), 0.0f);
    return curve->PointAt(t) + curve->RotationAt(t) * Direction::Forward * beyondEnd;
}

// It leans into the curve before it gets there.
Quaternion CurveProjectile::RotationAt(float seconds) const {
    const float distance = DistanceOnCurve(seconds);
    if (distance >= 0) return curve->RotationAt(curve->ParameterAt(distance));
    const Vector3 way = curve->PointAt(0) - InitialPosition;
    return Slerp(LookRotation(way), curve->RotationAt(0), 1 + distance / glm::length(way));
}

}  // namespace Tambrel
