#pragma once
#include "game/shooting/cannon/ProjectileBehaviour.h"

namespace Engine {
class Spline;
}

namespace Tambrel {

// Flies straight to where a curve begins, along it, and from its end straight on.
class CurveProjectile final : public ProjectileBehaviour {
public:
    static void Describe(Engine::Describer<CurveProjectile>& type) { type.Base<ProjectileBehaviour>(); }

    void SetCurve(const Engine::Spline& newCurve);  // before the shot; it must stay

    Engine::Vector3 CalcPosition(float seconds) const override;

private:
    Engine::Quaternion RotationAt(float seconds) const override;
    float DistanceOnCurve(float seconds) const;  // negative on the way to it

    Engine::Ref<const Engine::Spline> curve;
};

}  // namespace Tambrel
