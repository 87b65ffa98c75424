/*
 * Shakes a camera inside a root object made for it on waking, so that shakes and outside movement
 * don't overwrite each other. Each shake is a tween on this component, passed through Timed for
 * its clock.
 */
#include "attractions/park/CameraShakes.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void CameraShakes::OnWake() {
    shakesRoot = &SceneObject::Create("Shakes_root").Pose();
    // The root takes over the camera's pose before it becomes the parent, so the camera's resting
    // place in it is zero.
    shakesRoot->SetPositionAndRotation(Pose().Position(), Pose().Rotation());
    Pose().SetParent(shakesRoot.Get());
}

void CameraShakes::PrepareShake() {
    // Killed first, so that no tween moves the camera after it is put back to rest.
    Tweens::Kill(this);
    Pose().SetLocalPosition(Vector3(0));
    Pose().SetLocalRotation({1, 0, 0, 0});
}

void CameraShakes::Shake(float seconds, const Vector3& strength, int vibrato, float randomness) {
    if (!CanShake()) return;
    PrepareShake();
    Timed(Tweens::For(this).ShakePosition(strength, seconds, vibrato, randomness));
}

void CameraShakes::Punch(float seconds, const Vector3& punch, int vibrato, float elasticity) {
    if (!CanShake()) return;
    PrepareShake();
    Timed(Tweens::For(this).PunchPosition(punch, seconds, vibrato, elasticity));
}

void CameraShakes::BeginInfiniteShake(float seconds, const Vector3& strength, int vibrato, float randomness) {
    EndInfiniteShake();  // a single shake goes on
    infiniteShake = Timed(Tweens::For(this).ShakePosition(strength, seconds, vibrato, randomness).Endless());
}

void CameraShakes::EndInfiniteShake() {
    // Without this check, beginning an endless shake would also stop a single one that is running.
    if (infiniteShake.IsAlive()) PrepareShake();
}

void CameraShakes::StopAll() { PrepareShake(); }

}  // namespace Kit
