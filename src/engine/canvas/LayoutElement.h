#pragma once
#include "engine/canvas/Layout.h"

namespace Engine {

// Tells layouts how large its object wants to be. Numbers below 0 leave it to what is on the object.
class LayoutElement final : public LayoutPart {
public:
    static void Describe(Describer<LayoutElement>& type);

    bool ignoresLayout = false;
    Vector2 min{-1}, preferred{-1}, flexible{-1};

protected:
    bool Wish(int axis, LayoutWish& wish) const override;
};

}  // namespace Engine
