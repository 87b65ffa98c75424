#include "game/cameras/GameCamera.h"

#include "engine/drawing/Camera.h"
#include "game/GameManager.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

Camera& GameCamera() {
    if (const GameManager* game = GameManager::InstanceIfExist()) return game->GameCamera();
    if (Camera::All().empty()) throw InvalidOperation("No camera shows the play.");
    return *Camera::All().front();
}

float GetDistanceToIncludeBoundsWidth(const Camera& camera, float boundsWidth) {
    const float halfHeight = std::tan(glm::radians(camera.fieldOfView / 2));  // of what lies 1 away
    return boundsWidth / 2 / (halfHeight * std::max(camera.Aspect(), camera.keptAspect));
}

}  // namespace Tambrel
