#include "kit_templates/widgets/HorizontalScroll.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/LineLayout.h"
#include "engine/loop/Time.h"
#include "engine/scene/Need.h"
#include "kit_templates/widgets/PaginationDots.h"
#include "kit_templates/widgets/ShowCopies.h"

using namespace Engine;

namespace Kit {

void HorizontalScroll::Describe(Describer<HorizontalScroll>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(HorizontalScroll, dragThreshold, scrollSpeed, viewport, contentTemplate, paginationDots);
}
ENGINE_REGISTER(HorizontalScroll);

void HorizontalScroll::Initialize(int count) {
    DropPosition();
    currentCount = count;
    RectTransform& area = RectTransform::Of(*viewport);
    ShowCopies(pool, count, *contentTemplate, area);
    for (int i = 0; i < count; ++i) RectTransform::Of(*pool[i]).SetSize(area.Size());
    LayoutPart::RebuildNow(area);
    paginationDots->Initialize(count, 0);
}

void HorizontalScroll::SetActiveIndex(int index) {
    currentIndex = std::max(0, std::min(index, currentCount - 1));
    paginationDots->ChangeActiveIndex(currentIndex);
}

void HorizontalScroll::DropPosition() {
    viewport->padding.left = 0;
    SetActiveIndex(0);
}

void HorizontalScroll::OnUpdate() {
    if (isDragging) return;
    float& offset = viewport->padding.left;
    const float step = scrollSpeed * Time::Delta();
    offset = std::trunc(std::clamp(std::trunc(PageOffset()), offset - step, offset + step));
}

void HorizontalScroll::OnDragBegin(const PointerEvent& event) {
    isDragging = true;
    dragStartX = event.position.x;
}

void HorizontalScroll::OnDrag(const PointerEvent& event) {
    viewport->padding.left = std::trunc(DraggedBy(event) + PageOffset());
}

void HorizontalScroll::OnDragEnd(const PointerEvent& event) {
    isDragging = false;
    const float delta = DraggedBy(event);
    SetActiveIndex(currentIndex + (delta < dragThreshold) - (delta > dragThreshold));
}

float HorizontalScroll::PageOffset() const {
    return RectTransform::Of(*viewport).Size().x * static_cast<float>(-currentIndex);
}

float HorizontalScroll::DraggedBy(const PointerEvent& event) {
    if (!canvas) canvas = &NeedAbove<Canvas>(*this).Root();
    return (event.position.x - dragStartX) * RectTransform::Of(*canvas).Size().x / canvas->ScreenArea().Size().x;
}

}  // namespace Kit
