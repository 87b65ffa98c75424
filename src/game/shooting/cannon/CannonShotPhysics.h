#pragma once
#include "game/shooting/cannon/ShotPhysics.h"

namespace Tambrel {

// A shot that flies straight on. It tells everybody when it has stopped trembling.
class CannonShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<CannonShotPhysics>& type) { type.Base<ShotPhysics>(); }

private:
    ProjectileBehaviour& AddProjectile() override;
    void OnShaken() override;
};

}  // namespace Tambrel
