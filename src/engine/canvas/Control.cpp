/*
 * Pointer events only note whether the control is pressed; OnUpdate compares the resulting state
 * with the one last shown and sets the animator's trigger when they differ.
 */
#include "engine/canvas/Control.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

void Control::Describe(Describer<Control>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Control, isInteractable, normalTrigger, pressedTrigger, offTrigger);
}

bool Control::IsInteractable() const {
    return isInteractable && IsActiveAndEnabled() && CanvasGroup::AllowsTouches(Pose());
}

// A press that begins while the control is off doesn't count, even if it is switched on before the
// finger lifts.
void Control::OnPointerDown(const PointerEvent&) { isPressed = IsInteractable(); }
void Control::OnPointerUp(const PointerEvent&) { isPressed = false; }
void Control::OnPointerExit(const PointerEvent&) { isPressed = false; }

// Screens are pooled: whoever opens them next finds everything at rest.
void Control::OnDisable() {
    isPressed = false;
    shown = &normalTrigger;
}

void Control::OnUpdate() {
    if (normalTrigger.empty() && pressedTrigger.empty() && offTrigger.empty()) return;
    const std::string& wanted = !IsInteractable() ? offTrigger : isPressed ? pressedTrigger : normalTrigger;
    // Compares addresses, not texts: each state has its own string, so two states stay distinct
    // even if their triggers have the same name.
    if (&wanted == shown) return;
    auto* animator = Get<Animator>();
    if (animator && !shown->empty()) animator->ClearTrigger(*shown);
    shown = &wanted;
    if (animator && !wanted.empty()) animator->SetTrigger(wanted);
}

}  // namespace Engine
