#include "game/cameras/GameCamera.h"

#include "engine/drawing/Camera.h"
#include "game/GameManager.h"

using namespace Engine;

namespace Tambrel {

Camera& GameCamera() {
    if (const GameManager* game = GameManager::InstanceIfExist()) return game->GameCamera();
    if (Camera::All().empty()) throw InvalidOperation("No camera shows the play.");
    return *Camera::All().front();
}

}  // namespace Tambrel
