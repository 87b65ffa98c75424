#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Kit {

// Pulls an animator's trigger as soon as its object is there.
class AnimationTrigger final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnimationTrigger>& type);

private:
    void OnStart() override;

    Engine::Ref<Engine::Animator> animator;  // set in the template
    std::string triggerName;
};

}  // namespace Kit
