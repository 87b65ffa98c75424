#pragma once
namespace Engine {
class Camera;
}

namespace Tambrel {

// The camera that shows the play: the game manager's. A scene without one, made to try things in, shows it with the
// first camera that it has.
Engine::Camera& GameCamera();

// From how far away a thing of this width just fills the camera's view from side to side.
float GetDistanceToIncludeBoundsWidth(const Engine::Camera& camera, float boundsWidth);

}  // namespace Tambrel
