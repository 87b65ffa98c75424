#include "attractions/park/UnlockPanelBase.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void UnlockPanelBase::Describe(Describer<UnlockPanelBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UnlockPanelBase, canvasGroup, variantCellsRoot);
}

void UnlockPanelBase::Show() {
    Tweens::Kill(canvasGroup);
    canvasGroup->isInteractable = true;
    canvasGroup->Owner().SetActive(true);
    canvasGroup->alpha = 0;
    Tweens::For(canvasGroup).FadeTo(1, 0.3f);
}

void UnlockPanelBase::Hide(bool isAnimated) {
    Tweens::Kill(canvasGroup);
    canvasGroup->isInteractable = false;
    if (isAnimated) {
        Tweens::For(canvasGroup).FadeTo(0, 0.3f).Then([group = canvasGroup] { group->Owner().SetActive(false); });
    } else {
        canvasGroup->alpha = 0;
        canvasGroup->Owner().SetActive(false);
    }
}

}  // namespace Kit
