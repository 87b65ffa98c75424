#include "ui/framework/OpaqueBackdrop.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/drawing/Camera.h"
#include "game/GameManager.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(OpaqueBackdrop);

void OpaqueBackdrop::OnLateUpdate() {
    const CanvasGroup* group = Get<CanvasGroup>();
    if (group && group->alpha < 1) return;
    if (const GameManager* game = GameManager::InstanceIfExist()) game->GameCamera().SkipFrame();
}

}  // namespace Tambrel
