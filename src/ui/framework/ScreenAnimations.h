#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// Lets a screen or panel come and go with an animation.
//
// The clips must end with the events Animator_OnShow_Internal and Animator_OnHide_Internal: an old screen goes only
// when its hide clip says that it is over.
class ScreenAnimations final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ScreenAnimations>& type);

    // An error while the same is under way. The opposite takes over, and the earlier callback is forgotten.
    void Show(Engine::Delegate<ScreenAnimations&> onEnd = {}) { Play(State::Showing, showTrigger, std::move(onEnd)); }
    void Hide(Engine::Delegate<ScreenAnimations&> onEnd = {}) { Play(State::Hiding, hideTrigger, std::move(onEnd)); }

    std::vector<std::string> GetTriggers() const;  // those of the animator; none without one

private:
    enum class State { None, Showing, Hiding };
    void Play(State newState, const std::string& trigger, Engine::Delegate<ScreenAnimations&> onEnd);
    void End();

    // Set in the template
    Engine::Ref<Engine::Animator> screenAnimator;
    std::string showTrigger = "Show", hideTrigger = "Hide";

    State state = State::None;
    Engine::Delegate<ScreenAnimations&> actionCallback;
};

}  // namespace Tambrel
