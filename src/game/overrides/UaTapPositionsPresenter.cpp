#include "game/overrides/UaTapPositionsPresenter.h"

#include "engine/canvas/Canvas.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(UaTapPositionsPresenter);

void UaTapPositionsPresenter::OnUpdate() {
    if (!Input::IsPointerHeld()) return RemoveCross();
    const GameManager& game = *GameManager::Instance();
    if (!cross) cross = &CopyOfTemplate(Paths::Ua::Cross, &game.GuiRoot().Pose());
    Transform& pose = cross->Pose();
    pose.SetPosition(game.GuiCamera().ScreenToWorld({Input::PointerPosition(), 0}));
    pose.SetLocalPosition({Vector2(pose.LocalPosition()), 0});
}

void UaTapPositionsPresenter::RemoveCross() {
    if (cross) cross->Destroy();
    cross = nullptr;
}

}  // namespace Tambrel
