#pragma once
#include "engine/canvas/Control.h"
#include "engine/core/Event.h"

namespace Engine {

// Calls its listeners when it is tapped. How it looks while pressed is up to other components.
class Button final : public Control, public IPointerClick {
public:
    static void Describe(Describer<Button>& type) { type.Base<Control>(); }

    Event<> Clicked;
    void Click();  // from code, interactable or not

private:
    void OnPointerClick(const PointerEvent& event) override;
};

}  // namespace Engine
