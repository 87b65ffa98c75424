#pragma once
#include "engine/scene/Component.h"
#include "game/shooting/cannon/IShotPhysics.h"

namespace Tambrel {

class CannonShotShaker;
class ProjectileBehaviour;

// What all shots have in common: they differ only in the projectile that moves them.
class ShotPhysics : public Engine::Component, public IShotPhysics {
public:
    static void Describe(Engine::Describer<ShotPhysics>& type) { type.Base<Component>(); }

    Engine::Event<IShotPhysics&, std::span<const HitTestResult>>& OnHitCollider() override { return hitCollider; }
    Engine::Transform& Pose() const override { return Component::Pose(); }
    float Speed() const override;

    void Shoot() override;  // an error while it flies
    void Stop() override;
    void Shake() override;
    void StopShake();

protected:
    virtual ProjectileBehaviour& AddProjectile() = 0;  // to its own object, ready to be shot
    virtual void OnShaken() {}

private:
    Engine::Event<IShotPhysics&, std::span<const HitTestResult>> hitCollider;
    Engine::Ref<ProjectileBehaviour> projectile;  // while it flies
    Engine::Ref<CannonShotShaker> shaker;         // once it has trembled
};

}  // namespace Tambrel
