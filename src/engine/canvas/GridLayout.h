#pragma once
#include "engine/canvas/Layout.h"

namespace Engine {

// Puts its children into cells of one size, row by row from the upper left.
class GridLayout final : public ChildLayout {
public:
    static void Describe(Describer<GridLayout>& type);

    Vector2 cellSize{100};
    Vector2 spacing{0};
    int columns = 0;  // 0: as many as fit

protected:
    bool Wish(int axis, LayoutWish& wish) const override;
    void PlaceChildren(int axis) override;

private:
    int ColumnCount() const;
    float LengthOf(int cells, int axis) const;
};

}  // namespace Engine
