#pragma once
#include "engine/maths/Colour.h"
#include "engine/maths/Vector.h"

#include <span>

namespace Engine {

class Material;
class Picture;

struct CanvasVertex {
    Vector3 position{0};  // in the world
    Vector2 uv{0};
    Vector4 colour{1};  // as designers write it (sRGB), opacity last
};

inline Vector4 ToVector(const Colour& colour) { return {colour.r, colour.g, colour.b, colour.a}; }

// What canvases draw with, in the turn of the camera that shows them. Nothing here writes depth.
// Calls that follow each other with the same picture and material go to the graphics card together.
class CanvasPainter {
public:
    virtual ~CanvasPainter() = default;

    // Triangles in the order given, over what is there. Without a picture the colour alone counts, without a material
    // the picture is drawn as it is.
    virtual void Draw(std::span<const CanvasVertex> vertices, std::span<const uint16_t> indices, const Picture* picture,
                      const Material* material = nullptr) = 0;

    // What follows belongs to a canvas of this layer and order: the scene's transparent things of a lower one lie below
    // it, those of a higher one above it, so an effect can stand between two panels.
    virtual void SetOrder(int /*sortingLayer*/, int /*sortingOrder*/) {}

    // Only what lies inside is drawn, until the next call; in viewport shares, 0 to 1. For scroll views.
    virtual void SetClip(const Vector4* minAndMax) = 0;
};

}  // namespace Engine
