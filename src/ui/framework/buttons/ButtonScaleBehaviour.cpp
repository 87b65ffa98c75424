#include "ui/framework/buttons/ButtonScaleBehaviour.h"

#include "engine/canvas/Button.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void ScaleData::Describe(Describer<ScaleData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ScaleData, ease, duration, scale);
}
ENGINE_REGISTER(ScaleData);

void ButtonScaleBehaviour::Describe(Describer<ButtonScaleBehaviour>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ButtonScaleBehaviour, disableIfNotInteractable, enableIdleAnimation, pointerDownScaleData,
                  pointerUpScaleData, scaleUpIdleData, scaleDownIdleData);
}
ENGINE_REGISTER(ButtonScaleBehaviour);

void ButtonScaleBehaviour::OnWake() { button = Get<Button>(); }

void ButtonScaleBehaviour::SetIsEnabled(bool enable) {
    if (isEnabled == enable) return;
    isEnabled = enable;
    UpdateIdleAnimation();
}

void ButtonScaleBehaviour::SetIdleBlocked(bool block) {
    if (isIdleBlocked == block) return;
    isIdleBlocked = block;
    UpdateIdleAnimation();
}

bool ButtonScaleBehaviour::InteractionActive() const {
    return button && isEnabled && (button->isInteractable || !disableIfNotInteractable);
}

Tween ButtonScaleBehaviour::Scale(const ScaleData& data) {
    return Tweens::For(*this).ScaleTo(data.scale, data.duration).Eased(data.ease).Tagged(button);
}

// Whoever is told of the end may begin something new, which has to stop as well.
void ButtonScaleBehaviour::Stop() {
    Tweens::Kill(button, true);
    Tweens::Kill(button);
    currentState = State::None;
}

void ButtonScaleBehaviour::UpdateIdleAnimation() {
    if (!button) return;
    lastInteractableCheck = button->isInteractable;
    if (currentState == State::AnimatingPointerDown || currentState == State::AnimatingPointerUp) return;
    const bool pulses = InteractionActive() && enableIdleAnimation && !isIdleBlocked;
    if (pulses == (currentState == State::AnimatingIdle)) return;
    Stop();
    if (!pulses) {
        if (pointerUpScaleData) Scale(*pointerUpScaleData);  // the pulse has left it anywhere
        return;
    }
    if (!scaleUpIdleData || !scaleDownIdleData) {
        BlameTemplateOf(Owner(), "ButtonScaleBehaviour", "A pulse needs scaleUpIdleData and scaleDownIdleData.");
    }
    currentState = State::AnimatingIdle;
    Tweens::Sequence().Append(Scale(*scaleUpIdleData)).Append(Scale(*scaleDownIdleData)).Endless().Tagged(button);
}

void ButtonScaleBehaviour::OnPointerDown(const PointerEvent&) {
    Stop();
    if (!pointerDownScaleData || !InteractionActive()) return;
    currentState = State::AnimatingPointerDown;
    Scale(*pointerDownScaleData).Then([this] { currentState = State::None; });
}

void ButtonScaleBehaviour::OnPointerUp(const PointerEvent&) { Release(); }
void ButtonScaleBehaviour::OnPointerExit(const PointerEvent&) { Release(); }

void ButtonScaleBehaviour::Release() {
    Stop();
    if (!pointerUpScaleData || !InteractionActive()) return;
    currentState = State::AnimatingPointerUp;
    Scale(*pointerUpScaleData).Then([this] {
        currentState = State::None;
        UpdateIdleAnimation();
    });
}

void ButtonScaleBehaviour::OnUpdate() {
    if (button && button->isInteractable != lastInteractableCheck) UpdateIdleAnimation();
}

void ButtonScaleBehaviour::OnDisable() { Stop(); }

}  // namespace Tambrel
