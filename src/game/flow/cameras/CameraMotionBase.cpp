#include "game/flow/cameras/CameraMotionBase.h"

#include "engine/scene/SceneObject.h"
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
    Tweens::DelayedCall(restSeconds, [this] { Destroy(*this); }).Tagged(this);
}

}  // namespace Tambrel
