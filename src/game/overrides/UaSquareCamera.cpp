#include "game/overrides/UaSquareCamera.h"

#include "engine/app/Application.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(UaSquareCamera);

void UaSquareCamera::Setup() {
    const GameManager& game = *GameManager::Instance();
    for (const Camera* camera : {&game.GameCamera(), &game.GuiCamera()}) camera->Owner().Add<UaSquareCamera>();
}

void UaSquareCamera::OnEnable() {
    Ua::ICamera& wishes = ServicesHub::Instance().UaService().Camera();
    updated = wishes.OnUpdated.Subscribe({this, &UaSquareCamera::Fit});
    if (wishes.IsSquare()) Fit(wishes);
}

void UaSquareCamera::Fit(Ua::ICamera& wishes) {
    const Vector2 screen = Application::ScreenSize();
    Need<Camera>(*this).viewport = {0, 0, 1, wishes.IsSquare() ? screen.x / screen.y : 1};
}

}  // namespace Tambrel
