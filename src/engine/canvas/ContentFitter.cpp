/*
 * Sets each side that it is told to fit to the preferred size that WishOf reports.
 */
#include "engine/canvas/ContentFitter.h"

namespace Engine {

void ContentFitter::Describe(Describer<ContentFitter>& type) {
    type.Base<LayoutPart>();
    ENGINE_FIELDS(ContentFitter, fitsWidth, fitsHeight);
}
ENGINE_REGISTER(ContentFitter);

void ContentFitter::FitSelf(int axis) {
    if (!(axis == 0 ? fitsWidth : fitsHeight)) return;
    RectTransform& rect = RectTransform::Of(*this);
    // Starts from the present size, so the other side keeps its length.
    Vector2 size = rect.Size();
    size[axis] = WishOf(rect, axis).preferred;
    rect.SetSize(size);
}

}  // namespace Engine
