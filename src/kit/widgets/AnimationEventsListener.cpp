/*
 * Keeps one-shot listeners and calls them in order when the clip's event arrives.
 */
#include "kit/widgets/AnimationEventsListener.h"

using namespace Engine;

namespace Kit {

void AnimationEventsListener::Describe(Describer<AnimationEventsListener>& type) {
    type.Base<Component>();
    type.Method("AnimationEvent", &AnimationEventsListener::AnimationEvent);
}
ENGINE_REGISTER(AnimationEventsListener);

void AnimationEventsListener::AddListener(Delegate<> listener) {
    // Adding a listener again moves it to the end.
    RemoveListener(listener);
    onEvent.push_back(std::move(listener));
}

void AnimationEventsListener::RemoveListener(const Delegate<>& listener) { std::erase(onEvent, listener); }

void AnimationEventsListener::AnimationEvent() {
    // The list is emptied before the calls, so a listener that adds itself again waits for the
    // next event.
    for (const Delegate<>& listener : std::exchange(onEvent, {})) listener();
}

}  // namespace Kit
