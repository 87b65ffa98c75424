#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Kit {

// Shows and hides the item on its object from code. A subclass starts its effect when it is told to play, and calls
// OnShown or OnHidden at the effect's end; until then the item waits.
class UiItemTransition : public Engine::Component {
public:
    static void Describe(Engine::Describer<UiItemTransition>& type) { type.Base<Component>(); }

    virtual void PlayShowTransition() {}
    virtual void PlayHideTransition() {}

    Engine::Event<> OnUiItemShown, OnUiItemHidden;

protected:
    virtual void OnShown() { OnUiItemShown.Raise(); }
    virtual void OnHidden() { OnUiItemHidden.Raise(); }
};

}  // namespace Kit
