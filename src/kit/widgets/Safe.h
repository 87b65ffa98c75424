#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Kit {

// A chest that opens.
class Safe final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Safe>& type);

    void Initialize();  // closed, and coming into view
    void Open();

private:
    Engine::Ref<Engine::Animator> chestAnimator;
};

}  // namespace Kit
