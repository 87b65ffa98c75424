/*
 * A pointer's click ends in Click too, but only while the button is interactable.
 */
#include "engine/canvas/Button.h"

#include "engine/canvas/Listeners.h"

namespace Engine {

ENGINE_REGISTER(Button);

void Button::Click() { TellListeners(*this, Clicked); }

void Button::OnPointerClick(const PointerEvent&) {
    if (IsInteractable()) Click();
}

}  // namespace Engine
