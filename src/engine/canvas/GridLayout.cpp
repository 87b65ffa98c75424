#include "engine/canvas/GridLayout.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void GridLayout::Describe(Describer<GridLayout>& type) {
    type.Base<ChildLayout>();
    ENGINE_FIELDS(GridLayout, cellSize, spacing, columns);
}
ENGINE_REGISTER(GridLayout);

int GridLayout::ColumnCount() const {
    if (columns > 0) return columns;
    const float room = RectTransform::Of(*this).Size().x - padding.Both(0) + spacing.x;
    // A hair more, so that a width made for three columns holds three.
    return std::max(1, static_cast<int>(room / (cellSize.x + spacing.x) + 0.001f));
}

float GridLayout::LengthOf(int cells, int axis) const {
    return static_cast<float>(cells) * (cellSize[axis] + spacing[axis]) - (cells > 0 ? spacing[axis] : 0);
}

bool GridLayout::Wish(int axis, LayoutWish& wish) const {
    const int count = static_cast<int>(ArrangedChildren().size());
    if (axis == 0) {
        const int wide = columns > 0 ? columns : static_cast<int>(std::ceil(std::sqrt(static_cast<float>(count))));
        wish = {LengthOf(columns > 0 ? columns : 1, 0), LengthOf(wide, 0), 0};
    } else {
        const int rows = (count + ColumnCount() - 1) / ColumnCount();
        wish = {LengthOf(rows, 1), LengthOf(rows, 1), 0};
    }
    wish.min += padding.Both(axis);
    wish.preferred += padding.Both(axis);
    return true;
}

void GridLayout::PlaceChildren(int axis) {
    const std::vector<RectTransform*>& children = ArrangedChildren();
    const int count = static_cast<int>(children.size()), wide = ColumnCount();
    const int used = axis == 0 ? std::min(count, wide) : (count + wide - 1) / wide;
    const float room = RectTransform::Of(*this).Size()[axis] - padding.Both(axis) - LengthOf(used, axis);
    const float start = padding.Before(axis) + room * SpaceBefore(alignment)[axis];
    for (int i = 0; i < count; ++i) {
        const int cell = axis == 0 ? i % wide : i / wide;
        const float from = start + static_cast<float>(cell) * (cellSize[axis] + spacing[axis]);
        PlaceChild(*children[static_cast<size_t>(i)], axis, from, cellSize[axis]);
    }
}

}  // namespace Engine
