/*
 * Triggers a cannon's shot and leaves the timing to the clip: ShotStart shows the gathering power,
 * then ShotEnd hides it, creates the muzzle effect and calls back.
 */
#include "attractions/park/CannonBase.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Kit {

void CannonAnimationBase::Describe(Describer<CannonAnimationBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CannonAnimationBase, animator, shotVfxRoot, powerVfxRoot);
    // The clip finds these methods by name, so the strings must match it.
    type.Method("ShotStart", &CannonAnimationBase::ShotStart);
    type.Method("ShotEnd", &CannonAnimationBase::ShotEnd);
}

void CannonAnimationBase::OnWake() { powerVfxRoot->SetActive(false); }

void CannonAnimationBase::PlayShotAnimations(Delegate<> onShot) {
    // Stored before the trigger; another shot replaces a callback still waiting.
    shotCallback = std::move(onShot);
    animator->SetTrigger("Shot");
}

void CannonAnimationBase::ShotStart() { powerVfxRoot->SetActive(true); }

void CannonAnimationBase::ShotEnd() {
    powerVfxRoot->SetActive(false);
    CreateShotVfx(shotVfxRoot.Get());
    shotCallback();
}

}  // namespace Kit
