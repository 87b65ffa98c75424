#pragma once
#include "engine/drawing/DrawList.h"

namespace Engine {

class Camera;
class DirectionalLight;
class Renderable;

// What the sun sees: all that can throw a shadow into a camera's picture, and no more.
struct ShadowFit {
    View view;              // of the sun
    Matrix4 worldToMap{1};  // x and y from 0 to 1 over the shadow map, z the distance from the sun, 0 to 1
    Vector3 size{0};        // of that space, in the world's measure

    std::vector<Renderable*> casters;

    // False when nothing throws a shadow there. `pixels` is the width of the shadow map.
    bool Fit(const Camera& camera, const View& eye, const DirectionalLight& light, int pixels);

private:
    std::vector<std::pair<Renderable*, Bounds>> near;  // kept for its memory
};

}  // namespace Engine
