#pragma once
#include "engine/drawing/gles/Card.h"
#include "engine/maths/Vector.h"

namespace Engine {

// What runs without a visible window draw into, with edges as smooth as a window's.
class HiddenPicture {
public:
    explicit HiddenPicture(const Vector2Int& size);

    GLuint Target() const { return target.Id(); }
    void PrepareToRead();

private:
    Vector2Int size;
    CardObject target, colour, depth;
    CardObject plainTarget, plainColour;  // with one colour a pixel, as files have
};

}  // namespace Engine
