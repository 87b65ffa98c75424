#pragma once
#include "engine/canvas/Layout.h"

namespace Engine {

// Makes its rectangle as large as what is on it wishes: a text, or a layout with its children.
class ContentFitter final : public LayoutPart {
public:
    static void Describe(Describer<ContentFitter>& type);

    bool fitsWidth = false, fitsHeight = false;

protected:
    void FitSelf(int axis) override;
};

}  // namespace Engine
