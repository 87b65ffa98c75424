#include "game/flow/cameras/ShootingGalleryCameraController.h"

#include "game/flow/cameras/CameraShakesContainer.h"
#include "game/flow/cameras/GameCamera.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ShootingGalleryCameraController);

void ShootingGalleryCameraController::OnWake() { shakes = &GetOrAddShakesContainer(GameCamera()); }

void ShootingGalleryCameraController::OnEnable() {
    IGameEventService& events = ServicesHub::Instance().GameEventService();
    const auto shake = [this](auto&&...) { Shake(); };
    subscriptions.push_back(
        events.GrindEvents.GrindableLoadedInCannon.Subscribe({this, &ShootingGalleryCameraController::PunchForward}));
    subscriptions.push_back(events.BossEvents.TargetFallDownEnded.Subscribe(shake));
    subscriptions.push_back(events.ShootEvents.CannonShot.Subscribe(shake));
    subscriptions.push_back(events.ShootEvents.TargetDestroyed.Subscribe(shake));
    subscriptions.push_back(events.ShootEvents.ShootFinished.Subscribe(shake));
}

void ShootingGalleryCameraController::Shake() { shakes->Shake(0.3f, Vector3(0.5f), 10, 90); }

void ShootingGalleryCameraController::PunchForward() {
    Vector3 forward = shakes->Pose().Forward();
    forward.y = 0;
    shakes->Punch(0.3f, shakes->ShakesRoot().DirectionToLocal(forward), 1, 1);
}

}  // namespace Tambrel
