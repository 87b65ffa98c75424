#pragma once
#include "engine/canvas/Alignment.h"
#include "engine/canvas/RectTransform.h"

#include <vector>

namespace Engine {

// How long something would like to be along one axis: never below `min`, best at `preferred`, and with a part of what
// is left over when `flexible` is above 0.
struct LayoutWish {
    float min = 0, preferred = 0, flexible = 0;
};

// A component that has a say in where rectangles lie and how large they are.
//
// Layouts run by themselves before touches are looked at and before drawing: first for the widths of the whole canvas,
// then for the heights, which may depend on them. They write only what has changed, so tweens may move a child about.
class LayoutPart : public Component {
public:
    static void Describe(Describer<LayoutPart>& type) { type.Base<Component>(); }

    // For code that needs the result in the next line.
    static void RebuildNow(RectTransform& tree);
    static void Refresh(Transform& tree);  // what the frame loop does

    static LayoutWish WishOf(const RectTransform& rect, int axis);

protected:
    // Axis 0 is the width, 1 the height.
    virtual void FitSelf(int) {}             // the sizes below are known
    virtual void ArrangeBelow(int, bool) {}  // the own size is known; true: also what hasn't changed
    virtual bool Wish(int, LayoutWish&) const { return false; }  // true when it has one; the strongest comes last

    // The children that layouts arrange: active rectangles that don't ask to be left alone.
    const std::vector<RectTransform*>& ArrangedChildren() const;

    void OnEnable() override;
    void OnDisable() override;

private:
    static void Run(Transform& tree, bool all);
    static void FitTree(Transform& tree, int axis);
    static void ArrangeTree(Transform& tree, int axis, bool all);

    mutable std::vector<RectTransform*> arranged;  // kept for its memory
};

// Free space at the edges.
struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;
    static void Describe(Describer<Padding>& type);

    float Before(int axis) const { return axis == 0 ? left : top; }
    float Both(int axis) const { return axis == 0 ? left + right : top + bottom; }
    bool operator==(const Padding&) const = default;
};

// A layout that puts its children side by side, on top of each other or in a grid.
class ChildLayout : public LayoutPart {
public:
    static void Describe(Describer<ChildLayout>& type);

    Padding padding;
    Alignment alignment = Alignment::UpperLeft;

protected:
    // Calls PlaceChild for each arranged child.
    virtual void PlaceChildren(int axis) = 0;
    // `from` counts from the left or the upper edge of the own rectangle.
    void PlaceChild(RectTransform& child, int axis, float from, float length);

    void ArrangeBelow(int axis, bool all) final;
    void OnEnable() override;

private:
    struct Placed {
        int64_t child;
        uint32_t parentVersion;
        float from, length;
        bool operator==(const Placed&) const = default;
    };
    std::vector<Placed> placed[2], placedBefore;
};

}  // namespace Engine
