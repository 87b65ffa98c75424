#pragma once
#include "game/shooting/targets/behaviours/TargetBehaviour.h"

namespace Engine {
class ParticleSystem;
}

namespace Tambrel {

// Lets a key hover until the player shoots it. A particle system below shows that it was collected.
class KeyCollectBehaviour final : public TargetBehaviour {
public:
    static void Describe(Engine::Describer<KeyCollectBehaviour>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnTargetDestroyed(const ShootGrindableHitInfo&) override;

    Engine::Ref<Engine::Transform> idleMoveRoot;  // set in the template
    Engine::Ref<Engine::ParticleSystem> collectVfx;
};

}  // namespace Tambrel
