#include "devmenu/looks/FloatingList.h"

#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/Layout.h"
#include "engine/scene/Need.h"

using namespace Engine;

namespace DevMenu {

void FloatingList::Describe(Describer<FloatingList>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(FloatingList, dropdown, greatestHeight, chosenColour);
}
ENGINE_REGISTER(FloatingList);

// The entries are made after the list was switched on.
void FloatingList::OnLateUpdate() {
    if (std::exchange(isPlaced, true)) return;
    RectTransform& list = RectTransform::Of(*this);
    ScrollView& scroll = Need<ScrollView>(*this);
    LayoutPart::RebuildNow(list);
    list.SetSize({list.Size().x, std::min(scroll.content->Size().y, greatestHeight)});
    list.SetAnchoredPosition(Vector2(0));
    if (const auto* menu = dropdown->GetAbove<ClipArea>()) MoveIntoMenu(RectTransform::Of(*menu));
    ShowChosen(scroll);
}

void FloatingList::MoveIntoMenu(const RectTransform& menu) {
    RectTransform& list = RectTransform::Of(*this);
    list.SetSize({list.Size().x, std::min(list.Size().y, menu.Size().y)});
    const float lowest = menu.PointToLocal(list.PointToWorld({list.Area().min, 0})).y;
    list.SetAnchoredPosition({0, std::max(0.0f, menu.Area().min.y - lowest)});
}

void FloatingList::ShowChosen(ScrollView& scroll) {
    const std::vector<Transform*>& entries = scroll.content->Children();
    const size_t count = dropdown->Options().size(), chosen = static_cast<size_t>(dropdown->Value());
    if (count == 0 || entries.size() < count) return;
    if (auto* face = entries[entries.size() - count + chosen]->Get<Graphic>()) face->colour = chosenColour;
    scroll.StopMoving();
    scroll.SetVerticalPosition(1 - static_cast<float>(chosen) / static_cast<float>(std::max<size_t>(count - 1, 1)));
}

}  // namespace DevMenu
