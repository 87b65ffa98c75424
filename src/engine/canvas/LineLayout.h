#pragma once
#include "engine/canvas/Layout.h"

namespace Engine {

// Puts its children in a row or a column, in their order.
class LineLayout : public ChildLayout {
public:
    static void Describe(Describer<LineLayout>& type);

    float spacing = 0;
    bool setsWidth = false, setsHeight = false;        // gives children the size they wish for; else they keep theirs
    bool expandsWidth = false, expandsHeight = false;  // shares out what is left over

protected:
    explicit LineLayout(int along) : along(along) {}
    bool Wish(int axis, LayoutWish& wish) const override;
    void PlaceChildren(int axis) override;

private:
    LayoutWish WishOfChild(const RectTransform& child, int axis) const;
    void PlaceAlong(float length);
    void PlaceAcross(float length);

    int along;
};

class HorizontalLayout final : public LineLayout {
public:
    static void Describe(Describer<HorizontalLayout>& type) { type.Base<LineLayout>(); }
    HorizontalLayout() : LineLayout(0) {}
};

class VerticalLayout final : public LineLayout {
public:
    static void Describe(Describer<VerticalLayout>& type) { type.Base<LineLayout>(); }
    VerticalLayout() : LineLayout(1) {}
};

}  // namespace Engine
