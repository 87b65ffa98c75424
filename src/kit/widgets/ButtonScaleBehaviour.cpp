/*
 * Tweens its object's scale to one size on press and to another on release or when the pointer
 * leaves. The three handlers share ScaleTo, which ends the running tween first, so the newest
 * touch decides.
 */
#include "kit/widgets/ButtonScaleBehaviour.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void ButtonScaleBehaviour::Describe(Describer<ButtonScaleBehaviour>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ButtonScaleBehaviour, pointerDownEase, pointerDownDuration, pointerDownScale, pointerUpEase,
                  pointerUpDuration, pointerUpScale);
}
ENGINE_REGISTER(ButtonScaleBehaviour);

void ButtonScaleBehaviour::OnPointerDown(const PointerEvent&) {
    ScaleTo(pointerDownScale, pointerDownDuration, pointerDownEase);
}

void ButtonScaleBehaviour::OnPointerUp(const PointerEvent&) {
    ScaleTo(pointerUpScale, pointerUpDuration, pointerUpEase);
}

void ButtonScaleBehaviour::OnPointerExit(const PointerEvent&) {
    ScaleTo(pointerUpScale, pointerUpDuration, pointerUpEase);
}

// No tween should outlive the object whose transform it moves.
void ButtonScaleBehaviour::OnDestroy() { Tweens::Kill(Pose()); }

void ButtonScaleBehaviour::ScaleTo(const Vector2& scale, float seconds, Ease ease) {
    Tweens::Kill(Pose());
    // The settings have no depth, so x serves for z too: (0.9, 0.8) becomes (0.9, 0.8, 0.9).
    Tweens::For(Pose()).ScaleTo(Vector3(scale.x, scale.y, scale.x), seconds).Eased(ease);
}

}  // namespace Kit
