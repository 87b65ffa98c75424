#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Kit {

// Tells code that an animation has come to its event. Each listener hears one event and is forgotten.
class AnimationEventsListener final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnimationEventsListener>& type);

    void AddListener(Engine::Delegate<> listener);  // once, however often it is added
    void RemoveListener(const Engine::Delegate<>& listener);
    void AnimationEvent();  // called by the clip

private:
    std::vector<Engine::Delegate<>> onEvent;
};

}  // namespace Kit
