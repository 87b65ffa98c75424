#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"
#include "game/shooting/cannon/HitTests.h"

#include <span>

namespace Engine {
class Spline;
class Tween;
}  // namespace Engine

namespace Tambrel {

class ProjectileBehaviour;

// How a shot flies. It is a component on an object that carries the toy.
class IShotPhysics {
public:
    virtual ~IShotPhysics() = default;

    // What it touches on its way, nearest first; again at each step for as long as it does. A handler may stop it.
    virtual Engine::Event<IShotPhysics&, std::span<const HitTestResult>>& OnHitCollider() = 0;
    virtual Engine::Transform& Pose() const = 0;
    virtual float Speed() const = 0;  // units a second; 0 unless it flies

    virtual void Shoot() = 0;  // from where it is, the way it looks
    virtual void Stop() = 0;
    virtual void Shake() = 0;  // trembles where it is stuck
};

// Lets a toy tremble in what it hit.
class CannonShotShaker final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonShotShaker>& type) { type.Base<Component>(); }

    // Puts itself between the carrier and what that carries.
    static CannonShotShaker& Create(Engine::Transform& carrier);

    Engine::Tween Shake();
    void Stop();  // straight again
};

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

// A shot that flies straight on. It tells everybody when it has stopped trembling.
class CannonShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<CannonShotPhysics>& type) { type.Base<ShotPhysics>(); }

private:
    ProjectileBehaviour& AddProjectile() override;
    void OnShaken() override;
};

// A shot that rises and comes down on what it hits.
class MortarShotPhysics final : public ShotPhysics {
public:
    static void Describe(Engine::Describer<MortarShotPhysics>& type) { type.Base<ShotPhysics>(); }

    static constexpr float Gravity = -9.8f;
    static constexpr float GravityMultiplier = 4;  // quickly up, quickly down

private:
    ProjectileBehaviour& AddProjectile() override;
};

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
