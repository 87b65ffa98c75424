#pragma once
#include <memory>

namespace Engine {

class Picture;

// Draws the scene as its cameras see it, one after the other by rising depth. Within a camera: what stands behind
// everything, solid things, then transparent ones and canvases by sorting layer, order and distance.
class Renderer {
public:
    static void Start();
    static void Draw();
    static std::shared_ptr<Picture> TakePicture();  // of the frame drawn last
    static void Stop();
};

}  // namespace Engine
