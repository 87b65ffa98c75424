#include "ui/screens/hud/HoldHint.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/tweens/Tweens.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void HoldHint::Describe(Describer<HoldHint>& type) {
    type.Base<Component>();
    type.Field("hint", &HoldHint::hint);
    type.Field("delaySeconds", &HoldHint::delaySeconds);
}
ENGINE_REGISTER(HoldHint);

void HoldHint::OnWake() { hint->alpha = 0; }

void HoldHint::OnEnable() {
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    subscriptions.Add(events.GrindableCreated, [this] { isGrinding = true; });
    subscriptions.Add(events.TouchBegan, [this] { FadeTo(0); });
    subscriptions.Add(events.TouchEnded, {this, &HoldHint::OnTouchEnded});
    subscriptions.Add(events.GrindFinished, {this, &HoldHint::OnGrindFinished});
}

void HoldHint::OnDisable() { subscriptions.End(); }

void HoldHint::OnTouchEnded() {
    if (isGrinding) FadeTo(1, delaySeconds);
}

// Letting go is what ends it, mostly, so the hint may be on its way already.
void HoldHint::OnGrindFinished(const GrindFinishEventInfo&) {
    isGrinding = false;
    FadeTo(0);
}

void HoldHint::FadeTo(float alpha, float delay) {
    constexpr float seconds = 0.2f;
    Tweens::Kill(hint);
    Tweens::For(hint).FadeTo(alpha, seconds).Delayed(delay);
}

}  // namespace Tambrel
