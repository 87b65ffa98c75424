#include "attractions/park/TrophyAnimator.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Kit {

ENGINE_REGISTER(TrophyAnimatorAppearanceStateBehaviour);
ENGINE_REGISTER(TrophyAnimator);

void TrophyAnimator::OnWake() {
    trophyAnimator = GetBelow<Animator>();
    for (auto* behaviour : trophyAnimator->Hooks<TrophyAnimatorAppearanceStateBehaviour>()) {
        appearanceStateBehaviours.emplace_back(behaviour);
    }
}

void TrophyAnimator::RunAppearanceToFloat() { trophyAnimator->SetTrigger(AppearanceToFloat); }
void TrophyAnimator::RunAppearanceToIdle() { trophyAnimator->SetTrigger(AppearanceToIdle); }

void TrophyAnimator::RunIdle() {
    trophyAnimator->SetTrigger(Idle);
    trophyAnimator->Advance(0);
}

void TrophyAnimator::SetAppearanceExitListening(bool isListening) {
    exits.End();
    if (!isListening) return;
    for (const auto& behaviour : appearanceStateBehaviours) {
        exits.Add(behaviour->Exit, {this, &TrophyAnimator::AppearanceStateBehaviour_OnExit});
    }
}

}  // namespace Kit
