#pragma once
#include <span>
#include "engine/core/Event.h"
#include "game/shooting/cannon/IHitTestProvider.h"
#include "game/shooting/cannon/UpdateBehaviour.h"

namespace Tambrel {

// Flies its object along an arc and tells what it meets.
class ProjectileBehaviour : public UpdateBehaviour {
public:
    static void Describe(Engine::Describer<ProjectileBehaviour>& type) { type.Base<UpdateBehaviour>(); }

    // Units a second, forward; it falls with a gravity below 0. Without a provider it meets nothing.
    void Initialize(float newVelocity, std::unique_ptr<IHitTestProvider> newHitTestProvider, float newGravity = 0,
                    float stepSeconds = 0.016f);
    void Shoot();  // from where the object is, the way it looks
    float Velocity() const { return velocity; }

    virtual Engine::Vector3 CalcPosition(float seconds) const;  // after the shot
    // After the last step.
    const Engine::Vector3& Position() const { return position; }
    Engine::Vector3 Rotation() const;  // degrees

    Engine::Vector3 InitialPosition{0};
    Engine::Vector3 InitialRotation{0};  // degrees

    // Nearest first. Raised in every step that meets something; whoever has enough destroys the projectile, at once if
    // need be.
    Engine::Event<ProjectileBehaviour&, std::span<const HitTestResult>> OnHitCollider;

protected:
    virtual Engine::Quaternion RotationAt(float seconds) const;

private:
    void UpdatePhysics(float stepTime) override;
    void UpdateRender(float stepTime) override;
    void OnDestroy() override;

    float velocity = 0, gravity = 0;
    std::unique_ptr<IHitTestProvider> hitTestProvider;
    Engine::Vector3 position{0};
};

// One that flies nose first.
class OrientedProjectileBehaviour final : public ProjectileBehaviour {
public:
    static void Describe(Engine::Describer<OrientedProjectileBehaviour>& type) { type.Base<ProjectileBehaviour>(); }

private:
    Engine::Quaternion RotationAt(float seconds) const override;
};

}  // namespace Tambrel
