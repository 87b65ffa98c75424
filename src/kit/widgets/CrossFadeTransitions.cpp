#include "kit/widgets/CrossFadeTransitions.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void CrossFadeTransitions::Describe(Describer<CrossFadeTransitions>& type) {
    type.Base<UiItemTransition>();
    ENGINE_FIELDS(CrossFadeTransitions, fadeTime);
}
ENGINE_REGISTER(CrossFadeTransitions);

void CrossFadeTransitions::PlayShowTransition() { fadeIn = FadeTo(1, {this, &CrossFadeTransitions::OnShown}); }

void CrossFadeTransitions::PlayHideTransition() {
    // A show that is cut short ends where it is, so that nobody waits for it for ever.
    const bool wasShowing = fadeIn.IsAlive();
    fadeIn.Kill();
    if (wasShowing) OnShown();
    fadeOut = FadeTo(0, {this, &CrossFadeTransitions::OnHidden});
}

Tween CrossFadeTransitions::FadeTo(float alpha, Delegate<> onEnd) {
    fadeIn.Kill();
    fadeOut.Kill();
    if (auto* group = Get<CanvasGroup>()) return Tweens::For(group).FadeTo(alpha, fadeTime).Then(onEnd);
    onEnd();
    return {};
}

}  // namespace Kit
