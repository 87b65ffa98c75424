#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// Switches one of its animator's parameters, and only when that changes something.
class AnimationBool final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnimationBool>& type);

    void Set(bool value);

private:
    void OnStart() override;

    std::string triggerName;  // of the parameter; set in the template
    bool TrueOnStart = false;

    Engine::Ref<Engine::Animator> animator;
    bool cachedValue = false;
};

}  // namespace Tambrel
