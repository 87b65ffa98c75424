#pragma once
#include "game/shooting/cannon/ShotPhysics.h"

namespace Tambrel {

// A shot that rises and comes down on what it hits.
class MortarShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<MortarShotPhysics>& type) { type.Base<ShotPhysics>(); }

    static constexpr float Gravity = -9.8f;
    static constexpr float GravityMultiplier = 4;  // quickly up, quickly down

private:
    ProjectileBehaviour& AddProjectile() override;
};

}  // namespace Tambrel
