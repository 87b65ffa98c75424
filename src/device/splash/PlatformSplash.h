#pragma once
#include "engine/describe/Enumeration.h"

#include <memory>
#include <string>

namespace Engine {
class Picture;
}

namespace Tambrel {

ENGINE_ENUM(PlatformSplashOrientation, int, Universal = 0, Portrait = 1, Landscape = 2)

// One of the splash pictures that a platform wants, for the build tools.
struct PlatformSplash {
    PlatformSplash(std::string serializedPropertyName, std::string description, int width, int height, int targetDevice,
                   PlatformSplashOrientation orientation = PlatformSplashOrientation::Universal);
    PlatformSplash(std::string serializedPropertyName, std::string description, int targetDevice,
                   PlatformSplashOrientation orientation = PlatformSplashOrientation::Universal);

    bool HasFixedSize() const { return Width > 0 && Height > 0; }
    std::string ToString() const;  // "Small phone (640x960, Portrait)"

    std::string Description, SerializedPropertyName;
    int Width, Height;  // 0: any
    PlatformSplashOrientation Orientation;
    int TargetDevice;
    std::shared_ptr<Engine::Picture> Texture;
};

}  // namespace Tambrel
