#pragma once
#include "engine/drawing/Material.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {

class Camera;
class DrawList;

// A sky of its own for the camera on the same object, drawn when that clears with CameraClear::Skybox.
class Skybox final : public Component {
public:
    static void Describe(Describer<Skybox>& type);

    std::shared_ptr<Material> material;
};

// Vertical runs from the lower edge to the upper one, Horizontal from left to right, Radial from the middle outwards.
ENGINE_ENUM(GradientKind, int, Vertical = 0, Horizontal, Radial)

// Colours behind everything that the camera on the same object draws, whatever the camera clears with.
class GradientBackground final : public Component {
public:
    static void Describe(Describer<GradientBackground>& type);

    GradientKind kind = GradientKind::Vertical;
    Gradient gradient;
};

// Adds what a camera shows behind everything. It lies farthest, so that it is drawn only where solid things leave room.
void ShowBackground(DrawList& list, const Camera& camera);

}  // namespace Engine
