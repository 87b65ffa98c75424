/*
 * Derives a rectangle's size from one of its own lengths or from its parent's room, and centres it
 * in the latter case.
 */
#include "engine/canvas/AspectFitter.h"

namespace Engine {

void AspectFitter::Describe(Describer<AspectFitter>& type) {
    type.Base<LayoutPart>();
    ENGINE_FIELDS(AspectFitter, fit, aspect);
}
ENGINE_REGISTER(AspectFitter);

void AspectFitter::ArrangeBelow(int axis, bool) {
    // Both of the parent's lengths are known in the second pass only.
    if (axis == 0 || fit == AspectFit::None || aspect <= 0) return;
    RectTransform& rect = RectTransform::Of(*this);
    if (fit == AspectFit::WidthSetsHeight) return rect.SetSize({rect.Size().x, rect.Size().x / aspect});
    if (fit == AspectFit::HeightSetsWidth) return rect.SetSize({rect.Size().y * aspect, rect.Size().y});

    const auto* parent = RectTransform::From(rect.Parent());
    if (!parent) return;
    const Vector2 room = parent->Size();
    // With aspect 2 in a room of 100 by 100, the full width needs a height of 50: InsideParent
    // takes 100 by 50, AroundParent 200 by 100.
    const bool fillsWidth = (room.x / aspect < room.y) == (fit == AspectFit::InsideParent);
    rect.SetAnchors(Vector2(0.5f), Vector2(0.5f));
    rect.SetSize(fillsWidth ? Vector2(room.x, room.x / aspect) : Vector2(room.y * aspect, room.y));
    // Puts the middle on the parent's middle wherever the pivot lies.
    rect.SetAnchoredPosition((rect.Pivot() - 0.5f) * rect.Size());
}

}  // namespace Engine
