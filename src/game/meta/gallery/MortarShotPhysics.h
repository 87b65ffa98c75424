#pragma once
#include "game/meta/gallery/ShotPhysics.h"

namespace Tambrel {

// A shot that rises and comes down on what it hits.
class MortarShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<MortarShotPhysics>& type) { type.Base<ShotPhysics>(); }

private:
    ProjectileBehaviour& AddProjectile() override;
};

}  // namespace Tambrel
