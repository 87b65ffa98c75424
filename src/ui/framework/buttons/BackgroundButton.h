#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Tambrel {

// Makes a tap anywhere beside a panel's own buttons mean something.
class BackgroundButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BackgroundButton>& type);

    // What a tap does from now on, until the component is disabled.
    void Setup(Engine::Delegate<> onTap);

private:
    void OnDisable() override { tap.End(); }

    Engine::Ref<Engine::Button> button;  // covers the screen, behind all others
    Engine::Subscription tap;
};

}  // namespace Tambrel
