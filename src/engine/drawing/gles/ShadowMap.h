#pragma once
#include "engine/drawing/ShadowFit.h"
#include "engine/drawing/gles/Card.h"

namespace Engine {

class ListPainter;

// How far from the sun the first thing is, and, coarser and smoothed, how far and how much of it there is around each
// place. The coarse one tells shaders where no shadow can be, and how wide its edge is elsewhere.
class ShadowMap {
public:
    ShadowMap();

    static constexpr int pixels = 1024;

    // Looks for what throws shadows into the camera's picture; null when there is nothing.
    const ShadowFit* Fit(const Camera& camera, const View& eye, const DirectionalLight& light);
    // Draws it, and leaves the card drawing there. The shaders' frame values must be those of the fit's view.
    void Draw(ListPainter& painter);

private:
    void Spread();

    ShadowFit fit;
    DrawList list;
    CardObject depth, depthTarget;
    CardObject spread[2], spreadTarget[2];
    CardObject plainly;  // reads the distances themselves, where shaders otherwise compare with them
    CardObject nothing;  // a layout without vertices
};

}  // namespace Engine
