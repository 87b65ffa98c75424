#pragma once
#include "engine/canvas/PointerEvents.h"

#include <string>

namespace Engine {

// Something on a canvas that the player operates: a button, a switch, a slider.
class Control : public Component, public IPointerDown, public IPointerUp, public IPointerExit {
public:
    static void Describe(Describer<Control>& type);

    // Switched off it ignores touches, but still keeps them from what lies behind it.
    bool isInteractable = true;
    // Also looks at the component's own switch and at the canvas groups above.
    bool IsInteractable() const;
    bool IsPressed() const { return isPressed; }

    // Set on the animator beside it, if there is one, when the control comes into that state.
    std::string normalTrigger, pressedTrigger, offTrigger;

protected:
    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;
    void OnPointerExit(const PointerEvent& event) override;
    void OnDisable() override;
    void OnUpdate() override;

private:
    bool isPressed = false;
    const std::string* shown = &normalTrigger;
};

}  // namespace Engine
