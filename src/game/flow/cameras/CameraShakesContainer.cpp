#include "game/flow/cameras/CameraShakesContainer.h"

#include "engine/tweens/Tweens.h"
#include "game/services/ServicesHub.h"
#include "game/services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraShakesContainer);

void CameraShakesContainer::OnWake() {
    uaService = &ServicesHub::Instance().UaService();
    shakesRoot = &SceneObject::Create("Shakes_root").Pose();
    shakesRoot->SetPositionAndRotation(Pose().Position(), Pose().Rotation());
    Pose().SetParent(shakesRoot.Get());
}

bool CameraShakesContainer::CanShake() const {
    return uaService->Camera().IsShakeEnabled() && !infiniteShake.IsAlive();
}

void CameraShakesContainer::PrepareShake() {
    Tweens::Kill(this);
    Pose().SetLocalPosition(Vector3(0));
    Pose().SetLocalRotation({1, 0, 0, 0});
}

void CameraShakesContainer::Shake(float seconds, const Vector3& strength, int vibrato, float randomness) {
    if (!CanShake()) return;
    PrepareShake();
    Tweens::For(this).ShakePosition(strength, seconds, vibrato, randomness).Late();
}

void CameraShakesContainer::Punch(float seconds, const Vector3& punch, int vibrato, float elasticity) {
    if (!CanShake()) return;
    PrepareShake();
    Tweens::For(this).PunchPosition(punch, seconds, vibrato, elasticity).Late();
}

void CameraShakesContainer::BeginInfiniteShake(float seconds, const Vector3& strength, int vibrato, float randomness) {
    EndInfiniteShake();  // a single shake goes on
    infiniteShake = Tweens::For(this).ShakePosition(strength, seconds, vibrato, randomness).Endless().Late();
}

void CameraShakesContainer::EndInfiniteShake() {
    if (infiniteShake.IsAlive()) PrepareShake();
}

void CameraShakesContainer::StopAll() { PrepareShake(); }

}  // namespace Tambrel
