#pragma once
#include "game/shooting/targets/behaviours/TargetBehaviour.h"

namespace Tambrel {

// Breaks a target. On the object of its Fracture.
class DefaultTargetBehaviour final : public TargetBehaviour {
public:
    static void Describe(Engine::Describer<DefaultTargetBehaviour>& type);

private:
    void OnStart() override;
    void OnTargetDamaged(const ShootGrindableHitInfo&) override;
    void OnTargetDestroyed(const ShootGrindableHitInfo&) override;

    // Set in the template
    float force = 8;                            // that drives the pieces apart
    float radius = 4;                           // up to where they feel it
    Engine::Ref<Engine::SceneObject> crackVfx;  // inactive until then
    Engine::Ref<Engine::SceneObject> breakVfx;
};

}  // namespace Tambrel
