#include "kit/dynamic/DynamicElement.h"

#include "engine/tweens/Tweens.h"
#include "kit/dynamic/AnimationTweens.h"

using namespace Engine;

namespace Kit {

void DynamicElement::Describe(Describer<DynamicElement>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DynamicElement, animationsSettings);
}
ENGINE_REGISTER(DynamicElement);

void DynamicElement::Initialize() {
    while (tweens.size() < animationsSettings.size()) {
        tweens.push_back(CreateAnimationTween(animationsSettings[tweens.size()]));
    }
}

Sequence DynamicElement::Animate(AnimationTargetValueType type) {
    Initialize();
    EndTweensOfTargets();
    sequence = Tweens::Sequence().Tagged(Owner());
    for (size_t i = 0; i < tweens.size(); ++i) {
        const Tween tween = tweens[i]->Animate(type);
        if (animationsSettings[i].joinType == JoinType::Append) sequence.Append(tween);
        else sequence.Join(tween);
    }
    return sequence.Then([self = Ref(this)] {
        if (self) self->OnSequenceComplete.Raise(*self);
    });
}

void DynamicElement::ForceSetTargetValue(AnimationTargetValueType type) {
    Initialize();
    Tweens::Kill(Owner(), true);
    for (const auto& tween : tweens) tween->ForceSetTargetValue(type);
}

Sequence DynamicElement::StartAnimationFromStartValue() {
    ForceSetTargetValue(AnimationTargetValueType::Start);
    return Animate(AnimationTargetValueType::Target);
}

void DynamicElement::EndTweensOfTargets() {
    for (const TweenSettings& settings : animationsSettings) {
        if (settings.target) Tweens::Kill(settings.target, true);
    }
    Stop();  // it is still running when the element's own object isn't among them
}

}  // namespace Kit
