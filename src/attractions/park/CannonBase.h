#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/Transform.h"

namespace Engine {
class Animator;
}

namespace Kit {

// Plays a cannon's shot. The clip tells when it leaves the barrel, so this stands beside the animator.
class CannonAnimationBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonAnimationBase>& type);

    void PlayShotAnimations(Engine::Delegate<> onShot);

    // The clip calls these.
    void ShotStart();
    void ShotEnd();

private:
    void OnWake() override;
    virtual void CreateShotVfx(Engine::Transform* muzzle) = 0;

    // Set in the template
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::Transform> shotVfxRoot;     // at the muzzle
    Engine::Ref<Engine::SceneObject> powerVfxRoot;  // shown while it gathers strength

    Engine::Delegate<> shotCallback;
};

// A cannon of any skin, and the places on it that others need. `Shot` is what plays its shot.
template <class Shot>
class CannonBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonBase>& type) {
        type.template Base<Engine::Component>();
        ENGINE_FIELDS(CannonBase, grindableOnShotRoot, rotateYawRoot, rotatePitchRoot, animation, physicsRoot);
    }

    Engine::Transform& GrindableOnShotRoot() const { return *grindableOnShotRoot; }  // its up axis is the barrel's
    Engine::Transform& RotateYawRoot() const { return *rotateYawRoot; }
    Engine::Transform& RotatePitchRoot() const { return *rotatePitchRoot; }
    Engine::Transform& PhysicsRoot() const { return *physicsRoot; }  // its forward axis is the barrel's
    Shot& Animation() const { return *animation; }

private:
    Engine::Ref<Engine::Transform> grindableOnShotRoot, rotateYawRoot, rotatePitchRoot, physicsRoot;
    Engine::Ref<Shot> animation;
};

}  // namespace Kit
