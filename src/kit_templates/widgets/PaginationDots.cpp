#include "kit_templates/widgets/PaginationDots.h"

#include "engine/canvas/Layout.h"
#include "engine/tweens/Tweens.h"
#include "kit_templates/widgets/ShowCopies.h"

using namespace Engine;

namespace Kit {

void PaginationDots::Describe(Describer<PaginationDots>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PaginationDots, dotTemplate, activeDot, dotMoveTime);
}
ENGINE_REGISTER(PaginationDots);

void PaginationDots::Initialize(int count, int activeIndex) {
    ShowCopies(dotsPool, count, *dotTemplate, Pose());
    activeDot->SetAsLastSibling();
    LayoutPart::RebuildNow(RectTransform::Of(*this));

    const bool hasPage = activeIndex >= 0 && activeIndex < count;
    activeDot->Owner().SetActive(hasPage);
    if (hasPage) activeDot->SetPosition(dotsPool[activeIndex]->Position());
}

void PaginationDots::ChangeActiveIndex(int activeIndex) {
    if (activeIndex < 0 || activeIndex >= std::ssize(dotsPool)) return;
    Tweens::Kill(activeDot);
    sequence.Kill();
    sequence = Tweens::Sequence()
                   .Append(Tweens::For(activeDot).ScaleTo(0, dotMoveTime / 2))
                   .AppendCallback([this, activeIndex] { activeDot->SetPosition(dotsPool[activeIndex]->Position()); })
                   .Append(Tweens::For(activeDot).ScaleTo(1, dotMoveTime / 2))
                   .Tagged(this);
}

}  // namespace Kit
