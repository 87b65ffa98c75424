#pragma once

namespace Engine {
class Camera;
}

namespace Tambrel {

// From how far away a thing of this width just fills the camera's view from side to side.
float GetDistanceToIncludeBoundsWidth(const Engine::Camera& camera, float boundsWidth);

}  // namespace Tambrel
