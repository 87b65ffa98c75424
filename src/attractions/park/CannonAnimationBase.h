#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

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

}  // namespace Kit
