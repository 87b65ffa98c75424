/*
 * Sets the named trigger on start; the animator must be assigned in the template, since it is used
 * without a check.
 */
#include "kit/widgets/AnimationTrigger.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Kit {

void AnimationTrigger::Describe(Describer<AnimationTrigger>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(AnimationTrigger, animator, triggerName);
}
ENGINE_REGISTER(AnimationTrigger);

void AnimationTrigger::OnStart() { animator->SetTrigger(triggerName); }

}  // namespace Kit
