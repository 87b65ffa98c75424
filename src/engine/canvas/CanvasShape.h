#pragma once
#include "engine/drawing/CanvasPainter.h"
#include "engine/drawing/Picture.h"
#include "engine/maths/Rect.h"

#include <memory>
#include <vector>

namespace Engine {

class Material;

// What a graphic looks like: coloured triangles in its rectangle's space, with one picture for all.
struct CanvasShape {
    std::vector<CanvasVertex> vertices;
    std::vector<uint16_t> indices;
    std::shared_ptr<const Picture> picture;    // without one the colours alone count
    std::shared_ptr<const Material> material;  // where the graphic has none of its own

    void Clear();
    // A rectangle that shows this part of the picture; (0, 0) is the picture's lower left corner.
    void Add(const Rect& area, const Rect& part, const Vector4& colour);
    // The corners in order around it, each with its own colour.
    void AddQuad(const CanvasVertex (&corners)[4]);
};

}  // namespace Engine
