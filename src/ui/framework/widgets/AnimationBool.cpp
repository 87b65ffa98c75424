#include "ui/framework/widgets/AnimationBool.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void AnimationBool::Describe(Describer<AnimationBool>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(AnimationBool, triggerName, TrueOnStart);
}
ENGINE_REGISTER(AnimationBool);

void AnimationBool::OnStart() {
    animator = Get<Animator>();
    if (!animator) return;
    cachedValue = animator->GetBool(triggerName);
    if (TrueOnStart) Set(true);
}

void AnimationBool::Set(bool value) {
    if (!animator || value == cachedValue) return;
    cachedValue = value;
    animator->SetBool(triggerName, value);
}

}  // namespace Tambrel
