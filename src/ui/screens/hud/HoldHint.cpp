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

void HoldHint::OnWake() { hint->SetAlpha(0); }

void HoldHint::OnEnable() {
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    subscriptions.push_back(events.GrindableCreated.Subscribe([this] { isGrinding = true; }));
    subscriptions.push_back(events.TouchBegan.Subscribe([this] { FadeTo(0); }));
    subscriptions.push_back(events.TouchEnded.Subscribe({this, &HoldHint::OnTouchEnded}));
    subscriptions.push_back(events.GrindFinished.Subscribe({this, &HoldHint::OnGrindFinished}));
}

void HoldHint::OnDisable() { subscriptions.clear(); }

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
