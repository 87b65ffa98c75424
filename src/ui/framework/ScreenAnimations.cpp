#include "ui/framework/ScreenAnimations.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Tambrel {

void ScreenAnimations::Describe(Describer<ScreenAnimations>& type) {
    type.Base<Component>();
    type.Field("screenAnimator", &ScreenAnimations::screenAnimator);
    type.Field("showTrigger", &ScreenAnimations::showTrigger);
    type.Field("hideTrigger", &ScreenAnimations::hideTrigger);
    type.Method("Animator_OnShow_Internal", &ScreenAnimations::End);
    type.Method("Animator_OnHide_Internal", &ScreenAnimations::End);
}
ENGINE_REGISTER(ScreenAnimations);

void ScreenAnimations::Play(State newState, const std::string& trigger, Delegate<ScreenAnimations&> onEnd) {
    if (state == newState) throw InvalidOperation("This animation is under way already.");
    state = newState;
    actionCallback = std::move(onEnd);
    screenAnimator->SetTrigger(trigger);
    screenAnimator->Advance(0);  // the first picture is the animation's, not what was there before
}

void ScreenAnimations::End() {
    state = State::None;
    const Delegate<ScreenAnimations&> callback = std::exchange(actionCallback, {});
    callback(*this);
}

std::vector<std::string> ScreenAnimations::GetTriggers() const {
    return screenAnimator ? screenAnimator->TriggerNames() : std::vector<std::string>();
}

}  // namespace Tambrel
