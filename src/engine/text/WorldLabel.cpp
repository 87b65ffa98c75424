#include "engine/text/WorldLabel.h"

#include "engine/canvas/CanvasShape.h"
#include "engine/drawing/DrawList.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Font.h"

namespace Engine {

void WorldLabel::Describe(Describer<WorldLabel>& type) {
    type.Base<Renderable>();
    type.Field("text", &WorldLabel::text);
    type.Field("font", &WorldLabel::font);
    type.Field("size", &WorldLabel::size);
    type.Field("alignment", &WorldLabel::alignment);
    type.Field("colour", &WorldLabel::colour);
    type.Field("outlineColour", &WorldLabel::outlineColour);
    type.Field("outlineWidth", &WorldLabel::outlineWidth);
    type.Field("outlineDrop", &WorldLabel::outlineDrop);
}
ENGINE_REGISTER(WorldLabel);

// Such texts are few and short, so they are set anew for each picture.
void WorldLabel::Show(DrawList& list) {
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
    if (!SharedMaterial()) SetSharedMaterial(Font::LetterMaterial());
    list.Add(*this, shape.vertices, shape.indices, shape.picture.get(), bounds.Centre());
}

}  // namespace Engine
