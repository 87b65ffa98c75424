/*
 * Sets a label's text, moves its corners from the object's space into the world and hands them to
 * the draw list if the eye sees them.
 */
#include "engine/text/WorldLabel.h"

#include "engine/canvas/CanvasShape.h"
#include "engine/drawing/DrawList.h"
#include "engine/text/Font.h"

namespace Engine {

void WorldLabel::Describe(Describer<WorldLabel>& type) {
    type.Base<Renderable>();
    ENGINE_FIELDS(WorldLabel, text, font, size, alignment, colour, outlineColour, outlineWidth, outlineDrop);
}
ENGINE_REGISTER(WorldLabel);

// Such texts are few and short, so they are set anew for each picture.
void WorldLabel::Show(DrawList& list) {
    // The room is a mere point, so the alignment counts from the object, and wrapping is off
    // because such a room has no width.
    const TextLines lines(text, {font, size, alignment, false}, {});
    if (lines.Letters().empty()) return;
    CanvasShape shape;
    lines.Draw(shape, ToVector(colour), {outlineColour, outlineWidth, outlineDrop});
    Bounds bounds;
    for (CanvasVertex& vertex : shape.vertices) {
        vertex.position = Pose().PointToWorld(vertex.position);
        bounds.Add(vertex.position);
    }
    if (shape.vertices.empty() || !list.Eye().Sees(bounds)) return;
    // A material that was set before is kept.
    if (!SharedMaterial()) SetSharedMaterial(Font::LetterMaterial());
    list.Add(*this, shape.vertices, shape.indices, shape.picture.get(), bounds.Centre());
}

}  // namespace Engine
