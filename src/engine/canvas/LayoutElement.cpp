#include "engine/canvas/LayoutElement.h"

namespace Engine {

void LayoutElement::Describe(Describer<LayoutElement>& type) {
    type.Base<LayoutPart>();
    ENGINE_FIELDS(LayoutElement, ignoresLayout, min, preferred, flexible);
}
ENGINE_REGISTER(LayoutElement);

bool LayoutElement::Wish(int axis, LayoutWish& wish) const {
    if (min[axis] >= 0) wish.min = min[axis];
    if (preferred[axis] >= 0) wish.preferred = preferred[axis];
    if (flexible[axis] >= 0) wish.flexible = flexible[axis];
    return true;
}

}  // namespace Engine
