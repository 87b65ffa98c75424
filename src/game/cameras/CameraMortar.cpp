#include "game/cameras/CameraMortar.h"

#include "engine/core/Run.h"
#include "engine/maths/Rotation.h"
#include "engine/text/Format.h"
#include "engine/tweens/Tweens.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(CameraMortar);

void CameraMortar::SetTarget(Transform& newTarget) {
    CameraMotionBase::SetTarget(newTarget);
    Tweens::Kill(Pose());  // after a quick tap it is still on its way to the cannon, and would lose the shot
    lastShotPosition = newTarget.Position();
    startOffset = Pose().Position() - lastShotPosition;
    startRotation = Pose().Rotation();
}

void CameraMortar::OnStart() {
    constexpr float seconds = 0.2f;
    Tweens::For(Pose()).BlendMoveBy({0, 3.1f, 6.5f}, seconds).Eased(Ease::Linear);
}

void CameraMortar::OnUpdate() {
    const Transform* shot = Shot();
    if (!shot) return;
    if (!isPaused) Pose().SetPosition(Pose().Position() + shot->Position() - lastShotPosition);
    lastShotPosition = shot->Position();
}

void CameraMortar::OnFinish(const Transform& shot) {
    Tweens::Kill(Pose());
    const Vector3 offset(0, 12.2f, 26);
    // It tilts down about its own axis: the gallery runs along -z, so the world's x would raise it.
    ComeToRest(shot.Position() + offset,
               Tweens::For(Pose()).RotateBy(Direction::Right, 10, restSeconds).Eased(Ease::Linear));
}

Event<>& CameraMortar::Finished() {
    static PerRun<Event<>> event;
    return *event;
}

void CameraMortar::LogOffsets() const {
    if (!HasShot()) return;
    const Vector3 offset = Pose().Position() - Shot()->Position() - startOffset;
    const Vector3 turn = ToAngles(Pose().Rotation() * glm::inverse(startRotation));
    CustomDebug::Log(Format("Offset {0} Rotation {1}", OffsetText(offset), OffsetText(turn)));
}

}  // namespace Tambrel
