#pragma once
#include "engine/maths/Vector.h"

#include <optional>

namespace Engine {

class Camera;
class Canvas;
class CanvasPainter;
class Graphic;
class SceneObject;

// All canvases of the scene: who is touched, and who is drawn.
class Canvases {
public:
    static void RunPointerEvents();
    static void Draw(const Camera& camera, CanvasPainter& painter);  // those that this camera shows
    static void Clear();

    // What a finger on this pixel meets first; null when it reaches the world behind.
    static Graphic* Touched(const Vector2& pixel);
    // The same for the middle of this object; null also when that isn't on the screen.
    static Graphic* TouchedOn(const SceneObject& object);
    static std::optional<Vector2> MiddleOf(const SceneObject& object);  // the pixel, when a camera shows it on a canvas

private:
    friend class Canvas;
    static void Add(Canvas& canvas);
    static void Remove(Canvas& canvas);
};

}  // namespace Engine
