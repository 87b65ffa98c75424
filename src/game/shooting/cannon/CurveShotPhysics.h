#pragma once
#include "game/shooting/cannon/ShotPhysics.h"

namespace Engine {
class Spline;
}

namespace Tambrel {

// A shot that follows one of the level's curves.
class CurveShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<CurveShotPhysics>& type) { type.Base<ShotPhysics>(); }

    static constexpr float MaxFlyDistanceStepMeters = 0.1f;

    void SetCurvePath(const std::string& templatePath) { curvePath = templatePath; }  // before the shot

private:
    ProjectileBehaviour& AddProjectile() override;
    void OnDestroy() override;

    std::string curvePath;
    Engine::Ref<Engine::Spline> spline;
};

}  // namespace Tambrel
