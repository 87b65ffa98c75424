#pragma once
#include "engine/canvas/Layout.h"

namespace Engine {

ENGINE_ENUM(AspectFit, int, None = 0, WidthSetsHeight, HeightSetsWidth, InsideParent, AroundParent)

// Keeps its rectangle's width at `aspect` times its height.
class AspectFitter final : public LayoutPart {
public:
    static void Describe(Describer<AspectFitter>& type);

    AspectFit fit = AspectFit::None;
    float aspect = 1;

protected:
    void ArrangeBelow(int axis, bool all) override;
};

}  // namespace Engine
