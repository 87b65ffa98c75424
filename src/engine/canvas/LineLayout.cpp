#include "engine/canvas/LineLayout.h"

#include <algorithm>

namespace Engine {

void LineLayout::Describe(Describer<LineLayout>& type) {
    type.Base<ChildLayout>();
    ENGINE_FIELDS(LineLayout, spacing, setsWidth, setsHeight, expandsWidth, expandsHeight);
}
ENGINE_REGISTER(HorizontalLayout);
ENGINE_REGISTER(VerticalLayout);

LayoutWish LineLayout::WishOfChild(const RectTransform& child, int axis) const {
    LayoutWish wish{child.Size()[axis], child.Size()[axis], 0};
    if (axis == 0 ? setsWidth : setsHeight) wish = WishOf(child, axis);
    if (axis == 0 ? expandsWidth : expandsHeight) wish.flexible = std::max(wish.flexible, 1.0f);
    return wish;
}

bool LineLayout::Wish(int axis, LayoutWish& wish) const {
    const std::vector<RectTransform*>& children = ArrangedChildren();
    LayoutWish sum;
    for (const RectTransform* child : children) {
        const LayoutWish own = WishOfChild(*child, axis);
        const auto join = [&](float a, float b) { return axis == along ? a + b : std::max(a, b); };
        sum = {join(sum.min, own.min), join(sum.preferred, own.preferred), join(sum.flexible, own.flexible)};
    }
    float edges = padding.Both(axis);
    if (axis == along && !children.empty()) edges += spacing * static_cast<float>(children.size() - 1);
    wish = {sum.min + edges, sum.preferred + edges, sum.flexible};
    return true;
}

void LineLayout::PlaceChildren(int axis) {
    const float length = RectTransform::Of(*this).Size()[axis] - padding.Both(axis);
    if (axis == along) PlaceAlong(length);
    else PlaceAcross(length);
}

void LineLayout::PlaceAlong(float length) {
    const std::vector<RectTransform*>& children = ArrangedChildren();
    if (children.empty()) return;
    length -= spacing * static_cast<float>(children.size() - 1);
    LayoutWish sum;
    for (const RectTransform* child : children) {
        const LayoutWish wish = WishOfChild(*child, along);
        sum = {sum.min + wish.min, sum.preferred + wish.preferred, sum.flexible + wish.flexible};
    }

    // Too little room: everyone gives up the same part of what lies above the least that they need.
    const float give = sum.preferred - sum.min;
    const float share = give > 0 ? std::clamp((length - sum.min) / give, 0.0f, 1.0f) : 1;
    const float left = std::max(0.0f, length - sum.preferred);
    const float perFlexible = sum.flexible > 0 ? left / sum.flexible : 0;
    const bool setsSize = along == 0 ? setsWidth : setsHeight;
    const float before = SpaceBefore(alignment)[along];

    float from = padding.Before(along);
    if (sum.flexible <= 0) from += (length - std::min(length, sum.preferred)) * before;
    for (RectTransform* child : children) {
        const LayoutWish wish = WishOfChild(*child, along);
        const float room = glm::mix(wish.min, wish.preferred, share) + wish.flexible * perFlexible;
        const float size = setsSize ? room : wish.preferred;
        PlaceChild(*child, along, from + (room - size) * before, size);
        from += room + spacing;
    }
}

void LineLayout::PlaceAcross(float length) {
    const int across = 1 - along;
    const bool setsSize = across == 0 ? setsWidth : setsHeight;
    for (RectTransform* child : ArrangedChildren()) {
        const LayoutWish wish = WishOfChild(*child, across);
        const float most = wish.flexible > 0 ? length : wish.preferred;
        const float size = setsSize ? std::clamp(length, wish.min, std::max(wish.min, most)) : wish.preferred;
        PlaceChild(*child, across, padding.Before(across) + (length - size) * SpaceBefore(alignment)[across], size);
    }
}

}  // namespace Engine
