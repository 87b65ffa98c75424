#include "game/flow/cameras/CameraMortar.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraMortar);

void CameraMortar::SetTarget(Transform& newTarget) {
    CameraMotionBase::SetTarget(newTarget);
    lastShotPosition = newTarget.Position();
}

void CameraMortar::OnStart() {
    constexpr float seconds = 0.2f;
    Tweens::For(Pose()).BlendMoveBy({0, 3.1f, 6.5f}, seconds).Eased(Ease::Linear);
}

void CameraMortar::OnUpdate() {
    const Transform* shot = Shot();
    if (!shot) return;
    Pose().SetPosition(Pose().Position() + shot->Position() - lastShotPosition);
    lastShotPosition = shot->Position();
}

void CameraMortar::OnFinish(const Transform& shot) {
    Tweens::Kill(Pose());
    const Vector3 offset(0, 12.2f, 26);
    ComeToRest(shot.Position() + offset,
               Tweens::For(Pose()).RotateTo(LookRotation(-offset), restSeconds).Eased(Ease::Linear));
}

}  // namespace Tambrel
