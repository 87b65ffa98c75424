#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// Plays the cannon's shot. The clip tells when the toy leaves the barrel, so it stands beside the animator.
class CannonAnimation final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonAnimation>& type);

    void PlayShotAnimations(Engine::Delegate<> onShot);

private:
    void OnWake() override;

    // The clip calls these.
    void ShotStart();
    void ShotEnd();

    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::Transform> shotVfxRoot;     // at the muzzle
    Engine::Ref<Engine::SceneObject> powerVfxRoot;  // shown while it gathers strength
    Engine::Delegate<> shotCallback;
};

}  // namespace Tambrel
