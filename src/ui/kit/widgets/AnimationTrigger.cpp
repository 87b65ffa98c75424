#include "ui/kit/widgets/AnimationTrigger.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Kit {

void AnimationTrigger::Describe(Describer<AnimationTrigger>& type) {
    type.Base<Component>();
    type.Field("animator", &AnimationTrigger::animator);
    type.Field("triggerName", &AnimationTrigger::triggerName);
}
ENGINE_REGISTER(AnimationTrigger);

void AnimationTrigger::OnStart() { animator->SetTrigger(triggerName); }

}  // namespace Kit
