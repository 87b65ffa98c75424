#pragma once
#include "engine/maths/Vector.h"

#include <memory>

namespace Engine {
class Picture;
}

namespace Tambrel {

// The picture that the phone shows while it opens the game, for a screen that goes on showing it.
class ISplashHelper {
public:
    virtual ~ISplashHelper() = default;

    virtual Engine::Vector2 SplashSize() = 0;                   // in the screen's pixels, once it is loaded
    virtual std::shared_ptr<Engine::Picture> LoadSplash() = 0;  // blocks; null when there is none
    virtual void UnloadSplash(const std::shared_ptr<Engine::Picture>& texture) = 0;
};

}  // namespace Tambrel
