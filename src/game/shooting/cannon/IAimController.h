#pragma once
#include "engine/core/Event.h"
#include "engine/scene/SceneObject.h"

namespace Tambrel {

// Turns the cannon to where the bar was stopped. It sits on the cannon, and goes when the next shot is loaded.
class IAimController : public Engine::Component {
public:
    static void Describe(Engine::Describer<IAimController>& type) { type.Base<Component>(); }

    virtual void FinishAim(Engine::Delegate<> onFinish) = 0;  // now or when the cannon has turned

    // At once, and a turn that is under way with it.
    void Dispose() { Engine::DestroyNow(*this); }
};

}  // namespace Tambrel
