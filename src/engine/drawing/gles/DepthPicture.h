#pragma once
#include "engine/drawing/gles/Card.h"
#include "engine/maths/Vector.h"

#include <array>

namespace Engine {

class DrawList;
class ListPainter;

// How far the solid things are that a camera sees, for shaders that ask.
class DepthPicture {
public:
    // Leaves the card drawing there.
    void Draw(const DrawList& list, ListPainter& painter, const Vector2Int& screen, const std::array<int, 4>& area);

private:
    Vector2Int size{0};
    CardObject texture, target;
};

}  // namespace Engine
