#include "engine/canvas/Layout.h"

#include "engine/canvas/Graphic.h"
#include "engine/canvas/LayoutElement.h"

#include <algorithm>

namespace Engine {

void Padding::Describe(Describer<Padding>& type) { ENGINE_FIELDS(Padding, left, right, top, bottom); }

void LayoutPart::OnEnable() { RectTransform::Of(*this).layoutParts.push_back(this); }
void LayoutPart::OnDisable() { std::erase(RectTransform::Of(*this).layoutParts, this); }

LayoutWish LayoutPart::WishOf(const RectTransform& rect, int axis) {
    LayoutWish wish;
    if (rect.graphic) wish.preferred = rect.graphic->PreferredSize()[axis];
    // A layout knows better than the picture behind it, and an explicit wish better than both.
    for (const LayoutPart* part : rect.layoutParts) {
        if (!dynamic_cast<const LayoutElement*>(part)) part->Wish(axis, wish);
    }
    for (const LayoutPart* part : rect.layoutParts) {
        if (dynamic_cast<const LayoutElement*>(part)) part->Wish(axis, wish);
    }
    wish.preferred = std::max(wish.preferred, wish.min);
    return wish;
}

const std::vector<RectTransform*>& LayoutPart::ArrangedChildren() const {
    arranged.clear();
    for (Transform* child : Pose().Children()) {
        auto* rect = RectTransform::From(child);
        if (!rect || !rect->Owner().IsActiveSelf()) continue;
        const bool isLeftAlone = std::ranges::any_of(rect->layoutParts, [](const LayoutPart* part) {
            const auto* element = dynamic_cast<const LayoutElement*>(part);
            return element && element->ignoresLayout;
        });
        if (!isLeftAlone) arranged.push_back(rect);
    }
    return arranged;
}

void LayoutPart::RebuildNow(RectTransform& tree) { Run(tree, true); }
void LayoutPart::Refresh(Transform& tree) { Run(tree, false); }

void LayoutPart::Run(Transform& tree, bool all) {
    for (const int axis : {0, 1}) {
        FitTree(tree, axis);
        ArrangeTree(tree, axis, all);
    }
}

void LayoutPart::FitTree(Transform& tree, int axis) {
    if (!tree.Owner().IsActiveSelf()) return;
    for (Transform* child : tree.Children()) FitTree(*child, axis);
    if (auto* rect = RectTransform::From(&tree)) {
        for (LayoutPart* part : rect->layoutParts) part->FitSelf(axis);
    }
}

void LayoutPart::ArrangeTree(Transform& tree, int axis, bool all) {
    if (!tree.Owner().IsActiveSelf()) return;
    if (auto* rect = RectTransform::From(&tree)) {
        for (LayoutPart* part : rect->layoutParts) part->ArrangeBelow(axis, all);
    }
    for (Transform* child : tree.Children()) ArrangeTree(*child, axis, all);
}

void ChildLayout::Describe(Describer<ChildLayout>& type) {
    type.Base<LayoutPart>();
    ENGINE_FIELDS(ChildLayout, padding, alignment);
}

void ChildLayout::OnEnable() {
    LayoutPart::OnEnable();
    for (auto& axis : placed) axis.clear();
}

void ChildLayout::ArrangeBelow(int axis, bool all) {
    placedBefore.clear();
    if (!all) placedBefore.swap(placed[axis]);
    placed[axis].clear();
    PlaceChildren(axis);
}

void ChildLayout::PlaceChild(RectTransform& child, int axis, float from, float length) {
    placed[axis].push_back({child.InstanceId(), child.parentVersion, from, length});
    if (std::ranges::find(placedBefore, placed[axis].back()) != placedBefore.end()) return;

    // Tied to the upper left corner, where its place counts from.
    const float corner = axis == 0 ? 0.0f : 1.0f;
    Vector2 min = child.AnchorMin(), max = child.AnchorMax(), size = child.Size(), position = child.AnchoredPosition();
    min[axis] = max[axis] = corner;
    size[axis] = length;
    child.SetAnchors(min, max);
    child.SetSize(size);
    position[axis] = axis == 0 ? from + length * child.Pivot().x : -from - length * (1 - child.Pivot().y);
    child.SetAnchoredPosition(position);
}

}  // namespace Engine
