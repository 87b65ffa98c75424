#include "game/cameras/CameraFraming.h"

#include "engine/drawing/Camera.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

float GetDistanceToIncludeBoundsWidth(const Camera& camera, float boundsWidth) {
    const float halfHeight = std::tan(glm::radians(camera.fieldOfView / 2));  // of what lies 1 away
    return boundsWidth / 2 / (halfHeight * std::max(camera.Aspect(), camera.keptAspect));
}

}  // namespace Tambrel
