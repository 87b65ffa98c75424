#pragma once
#include "engine/maths/Vector.h"

namespace Engine {

class Camera;
class Canvas;
class CanvasPainter;
class Graphic;

// All canvases of the scene: who is touched, and who is drawn.
class Canvases {
public:
    static void RunPointerEvents();
    static void Draw(const Camera& camera, CanvasPainter& painter);  // those that this camera shows
    static void Clear();

    // What a finger on this pixel meets first; null when it reaches the world behind.
    static Graphic* Touched(const Vector2& pixel);

private:
    friend class Canvas;
    static void Add(Canvas& canvas);
    static void Remove(Canvas& canvas);
};

}  // namespace Engine
