/*
 * Builds a rectangle around the object's origin, takes its corners into the world and adds it to
 * the list if the camera sees it; 200 pixels at 100 per unit are 2 units.
 */
#include "engine/drawing/SpriteRenderer.h"

#include "engine/drawing/DrawList.h"

#include <array>

namespace Engine {

void SpriteRenderer::Describe(Describer<SpriteRenderer>& type) {
    type.Base<Renderable>();
    ENGINE_FIELDS(SpriteRenderer, picture, colour, isFlippedX, isFlippedY);
}
ENGINE_REGISTER(SpriteRenderer);

void SpriteRenderer::Show(DrawList& list) {
    const Vector2 size = picture ? Vector2(picture->Width(), picture->Height()) / picture->pixelsPerUnit : Vector2(1);
    std::array<CanvasVertex, 4> corners;
    Bounds bounds;
    // Bit 0 of i means right and bit 1 top. Flipping swaps only the picture's coordinates, so the
    // triangles keep their winding.
    for (size_t i = 0; i < 4; ++i) {
        const bool isRight = i & 1, isTop = i & 2;
        const Vector3 local((isRight ? 0.5f : -0.5f) * size.x, (isTop ? 0.5f : -0.5f) * size.y, 0);
        corners[i] = {
            Pose().PointToWorld(local), {isRight != isFlippedX ? 1 : 0, isTop != isFlippedY ? 1 : 0}, ToVector(colour)};
        bounds.Add(corners[i].position);
    }
    if (!list.Eye().Sees(bounds)) return;
    constexpr std::array<uint16_t, 6> indices = {0, 2, 1, 1, 2, 3};
    list.Add(*this, corners, indices, picture.get(), bounds.Centre());
}

}  // namespace Engine
