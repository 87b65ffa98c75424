#include "game/cameras/CameraMotionBase.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Format.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void CameraMotionBase::Finish() {
    const Transform* shot = Shot();
    if (!shot) return Destroy(*this);
    SetEnabled(false);
    OnFinish(*shot);
}

Transform* CameraMotionBase::Shot() const {
    if (!target.IsSet()) throw InvalidOperation("The camera has no shot to follow.");
    return target.Get();
}

void CameraMotionBase::ComeToRest(const Vector3& position, const Tween& turning) {
    Tweens::Sequence().Append(Tweens::For(Pose()).MoveTo(position, restSeconds)).Join(turning).Tagged(Pose()).Late();
    // Whoever moves the camera next may end the sequence early, but the motion must go in any case.
    Tweens::DelayedCall(restSeconds, [this] {
        OnRested();
        Destroy(*this);
    }).Tagged(this);
}

std::string CameraMotionBase::OffsetText(const Vector3& offset) {
    return Format("[{0:0.##}, {1:0.##}, {2:0.##}]", offset.x, offset.y, offset.z);
}

}  // namespace Tambrel
