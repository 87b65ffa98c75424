#pragma once
#include <memory>

namespace Engine {

class Asset;
class Picture;

// Draws the scene as its cameras see it, one after the other by rising depth. Within a camera: what stands behind
// everything, solid things, then transparent ones and canvases by sorting layer, order and distance.
class Renderer {
public:
    static void Start();
    static void Draw();
    // A picture or mesh goes to the graphics card when it is first drawn. These go before, one with each frame.
    static void PrepareSoon(const std::shared_ptr<const Asset>& asset);
    static void PrepareAllLoaded();                 // at once, which takes long: for the time behind a loading screen
    static std::shared_ptr<Picture> TakePicture();  // of the frame drawn last
    static void Stop();
};

}  // namespace Engine
