#pragma once
#include "engine/animation/Animator.h"
#include "engine/core/Event.h"

namespace Kit {

// Lets a screen or panel come and go with an animation. `Self` is the subclass, which the callbacks get.
//
// The clips must end with the events Animator_OnShow_Internal and Animator_OnHide_Internal: whoever waits goes on only
// when the clip says that it is over.
template <class Self>
class ScreenAnimationsBase : public Engine::Component {
public:
    enum class State { None = 0, Showing = 1, Hiding = 2 };

    static void Describe(Engine::Describer<ScreenAnimationsBase>& type) {
        type.template Base<Engine::Component>();
        ENGINE_FIELDS(ScreenAnimationsBase, screenAnimator, showTrigger, hideTrigger);
        type.Method("Animator_OnShow_Internal", &ScreenAnimationsBase::Animator_OnShow_Internal);
        type.Method("Animator_OnHide_Internal", &ScreenAnimationsBase::Animator_OnHide_Internal);
    }

    // An error while the same is under way. The opposite takes over, and the earlier callback is forgotten.
    virtual void Show(Engine::Delegate<Self&> onEnd = {}) { Play(State::Showing, showTrigger, std::move(onEnd)); }
    virtual void Hide(Engine::Delegate<Self&> onEnd = {}) { Play(State::Hiding, hideTrigger, std::move(onEnd)); }

    virtual void Animator_OnShow_Internal() { End(); }
    virtual void Animator_OnHide_Internal() { End(); }

protected:
    std::vector<std::string> TriggerNames() const {
        return screenAnimator ? screenAnimator->TriggerNames() : std::vector<std::string>();
    }

private:
    void Play(State newState, const std::string& trigger, Engine::Delegate<Self&> onEnd) {
        if (state == newState) throw Engine::InvalidOperation("This animation is under way already.");
        state = newState;
        actionCallback = std::move(onEnd);
        screenAnimator->SetTrigger(trigger);
        screenAnimator->Advance(0);  // the first picture is the animation's, not what was there before
    }
    void End() {
        state = State::None;
        const Engine::Delegate<Self&> callback = std::exchange(actionCallback, {});
        callback(static_cast<Self&>(*this));
    }

    // Set in the template
    Engine::Ref<Engine::Animator> screenAnimator;
    std::string showTrigger = "Show", hideTrigger = "Hide";

    State state = State::None;
    Engine::Delegate<Self&> actionCallback;
};

}  // namespace Kit
