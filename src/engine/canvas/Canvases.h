#pragma once

namespace Engine {

class Camera;
class CanvasPainter;

// All canvases of the scene: who is touched, and who is drawn.
class Canvases {
public:
    static void RunPointerEvents();
    static void Draw(const Camera& camera, CanvasPainter& painter);  // those that this camera shows
    static void Clear();
};

}  // namespace Engine
