#include "ui/framework/widgets/AnimationEventsListener.h"

using namespace Engine;

namespace Tambrel {

void AnimationEventsListener::Describe(Describer<AnimationEventsListener>& type) {
    type.Base<Component>();
    type.Method("AnimationEvent", &AnimationEventsListener::AnimationEvent);
}
ENGINE_REGISTER(AnimationEventsListener);

void AnimationEventsListener::AddListener(Delegate<> listener) {
    RemoveListener(listener);
    listeners.push_back(std::move(listener));
}

void AnimationEventsListener::RemoveListener(const Delegate<>& listener) { std::erase(listeners, listener); }

void AnimationEventsListener::AnimationEvent() {
    for (const Delegate<>& listener : std::exchange(listeners, {})) listener();
}

}  // namespace Tambrel
