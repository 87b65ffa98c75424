/*
 * Flattens canvases into one list of graphics to draw. Add walks each tree depth first, handing
 * down what the levels above have decided, and Sort then puts the whole list in order. Clear must
 * come before a new round, since Add only appends.
 */
#include "engine/canvas/CanvasOrder.h"

#include "engine/canvas/CanvasGroup.h"

#include <algorithm>
#include <tuple>

namespace Engine {

void CanvasOrder::Clear() {
    items.clear();
    clips.clear();
}

void CanvasOrder::Add(Canvas& root) {
    Walk(root.Pose(), {nullptr, 1, true, -1, root.sortingLayer, root.sortingOrder, 0});
}

// The item is passed by value, so what one child changes reaches its own children but not its
// siblings.
void CanvasOrder::Walk(Transform& pose, Item from) {
    if (!pose.Owner().IsActiveSelf()) return;
    if (auto* rect = RectTransform::From(&pose)) {
        if (const Canvas* canvas = rect->canvas) {
            if (!canvas->Enabled()) return;
            if (canvas->overridesSorting) {
                from.layer = canvas->sortingLayer;
                from.order = canvas->sortingOrder;
            }
        }
        if (const CanvasGroup* group = rect->group) {
            // Two groups of 0.5 inside each other leave 0.25; if the inner one ignores its parents
            // it stays at 0.5.
            from.alpha = (group->ignoresParents ? 1 : from.alpha) * group->alpha;
            from.catchesTouches = (group->ignoresParents || from.catchesTouches) && group->catchesTouches;
        }
        if (rect->graphic) {
            from.graphic = rect->graphic;
            from.position = items.size();
            items.push_back(from);
        }
        // Comes after the graphic, so a clip area cuts what is below it but not the graphic on its
        // own object.
        if (rect->clip) {
            clips.push_back({rect, from.clip});
            from.clip = static_cast<int>(clips.size()) - 1;
        }
    }
    for (Transform* child : pose.Children()) Walk(*child, from);
}

void CanvasOrder::Sort() {
    // The position differs for each item, so no two are equal and scene order decides within one
    // layer and order.
    std::ranges::sort(items, {}, [](const Item& item) { return std::tuple(item.layer, item.order, item.position); });
}

bool ComesBefore(const Transform& a, const Transform& b) {
    const auto depth = [](const Transform* pose) {
        int levels = 0;
        while ((pose = pose->Parent())) ++levels;
        return levels;
    };
    const Transform *left = &a, *right = &b;
    int leftDepth = depth(left), rightDepth = depth(right);
    for (; leftDepth > rightDepth; --leftDepth) left = left->Parent();
    for (; rightDepth > leftDepth; --rightDepth) right = right->Parent();
    // One is above the other, or both are the same. If b is the upper one, right never moved and
    // the answer is false, as it is for equal objects, which sorting needs.
    if (left == right) return &b != right;  // the one above comes first
    while (left->Parent() != right->Parent()) {
        left = left->Parent();
        right = right->Parent();
    }
    return left->SiblingIndex() < right->SiblingIndex();
}

}  // namespace Engine
