#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "game/shooting/cannon/HitTests.h"

#include <span>

namespace Engine {
class Spline;
}

namespace Tambrel {

// Moves in steps of equal length whatever the frame rate, and is shown once a frame.
class UpdateBehaviour : public Engine::Component {
public:
    static void Describe(Engine::Describer<UpdateBehaviour>& type) { type.Base<Component>(); }

    // Seconds since it started, in whole steps and in frames.
    float PhysicsTime() const { return physicsTime; }
    float RenderTime() const { return renderTime; }
    float PhysicsStepTime() const { return physicsStepTime; }
    bool IsStarted() const { return isStarted; }

protected:
    void Initialize(float stepSeconds);  // and starts from 0
    void SetStarted(bool started) { isStarted = started; }

    // The times above have moved on already. A step may destroy the component.
    virtual void UpdatePhysics(float stepTime) = 0;
    virtual void UpdateRender(float stepTime) = 0;

private:
    void OnUpdate() override;

    float physicsStepTime = 0;
    float physicsTime = 0, renderTime = 0;
    bool isStarted = false;
};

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
