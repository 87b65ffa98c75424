#include "ui/framework/buttons/NoThanksButton.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void NoThanksButton::Describe(Describer<NoThanksButton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(NoThanksButton, showDelay, noThanksCanvasGroup, noThanksButton);
}
ENGINE_REGISTER(NoThanksButton);

Event<>& NoThanksButton::Clicked() const { return noThanksButton->Clicked; }

void NoThanksButton::SetVisible(bool visible) {
    Tweens::Kill(noThanksCanvasGroup);
    noThanksCanvasGroup->alpha = 0;
    noThanksCanvasGroup->isInteractable = false;
    if (!visible) return;
    Tweens::For(noThanksCanvasGroup)
        .FadeTo(1, 0.15f)
        .Eased(Ease::Linear)
        .Delayed(showDelay)
        .Then([group = noThanksCanvasGroup] { group->isInteractable = true; });
}

void NoThanksButton::OnDestroy() { Tweens::Kill(noThanksCanvasGroup); }

void NoThanksButton::SetEnabled(bool enabled) { noThanksButton->SetEnabled(enabled); }

}  // namespace Tambrel
