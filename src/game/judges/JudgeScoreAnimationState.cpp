#include "game/judges/JudgeScoreAnimationState.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/judges/Judge.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(JudgeScoreAnimationState);

void JudgeScoreAnimationState::OnEnter(Animator& animator) {
    if (auto* judge = animator.GetAbove<Judge>()) judge->Animator_ScoreStart();
}

void JudgeScoreAnimationState::OnLeave(Animator& animator) {
    if (auto* judge = animator.GetAbove<Judge>()) judge->Animator_ScoreEnd();
}

}  // namespace Tambrel
