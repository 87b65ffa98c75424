#pragma once

namespace Engine {
class Camera;
}

namespace Tambrel {

// The camera that shows the play: the game manager's. A scene without one, made to try things in, shows it with the
// first camera that it has.
Engine::Camera& GameCamera();

}  // namespace Tambrel
