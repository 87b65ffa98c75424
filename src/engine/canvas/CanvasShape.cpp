/*
 * Collects the corners and triangles of a graphic, four corners and six indices for each quad.
 */
#include "engine/canvas/CanvasShape.h"

#include "engine/core/Errors.h"

#include <limits>

namespace Engine {

void CanvasShape::Clear() {
    vertices.clear();
    indices.clear();
    picture = nullptr;
    material = nullptr;
}

void CanvasShape::AddQuad(const CanvasVertex (&corners)[4]) {
    const size_t first = vertices.size();
    // Indices have 16 bits. Checked before anything is added, so a failure leaves the shape as it
    // was.
    if (first + 4 > std::numeric_limits<uint16_t>::max()) throw InvalidOperation("A graphic has too many corners.");
    vertices.insert(vertices.end(), std::begin(corners), std::end(corners));
    // Two triangles share the diagonal from corner 0 to 2; a second quad gets 4, 5, 6 and 4, 6, 7.
    for (const int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(static_cast<uint16_t>(first + corner));
}

void CanvasShape::Add(const Rect& area, const Rect& part, const Vector4& colour) {
    AddQuad({{{area.min, 0}, part.min, colour},
             {{area.min.x, area.max.y, 0}, {part.min.x, part.max.y}, colour},
             {{area.max, 0}, part.max, colour},
             {{area.max.x, area.min.y, 0}, {part.max.x, part.min.y}, colour}});
}

}  // namespace Engine
