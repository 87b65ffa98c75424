#include "game/shooting/cannon/ProjectileBehaviour.h"

#include "engine/maths/Rotation.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ProjectileBehaviour);
ENGINE_REGISTER(OrientedProjectileBehaviour);

void ProjectileBehaviour::Initialize(float newVelocity, std::unique_ptr<IHitTestProvider> newHitTestProvider,
                                     float newGravity, float stepSeconds) {
    UpdateBehaviour::Initialize(stepSeconds);
    SetStarted(false);
    velocity = newVelocity;
    hitTestProvider = std::move(newHitTestProvider);
    gravity = newGravity;
}

void ProjectileBehaviour::Shoot() {
    InitialPosition = position = Pose().Position();
    InitialRotation = Pose().Angles();
    UpdateBehaviour::Initialize(PhysicsStepTime());
}

Vector3 ProjectileBehaviour::CalcPosition(float seconds) const {
    const Vector3 fall = Direction::Up * (0.5f * gravity * seconds * seconds);
    return InitialPosition + FromAngles(InitialRotation) * Direction::Forward * (velocity * seconds) + fall;
}

Vector3 ProjectileBehaviour::Rotation() const { return ToAngles(RotationAt(PhysicsTime())); }

Quaternion ProjectileBehaviour::RotationAt(float) const { return FromAngles(InitialRotation); }

void ProjectileBehaviour::UpdatePhysics(float) {
    const Vector3 from = std::exchange(position, CalcPosition(PhysicsTime()));
    if (!hitTestProvider) return;
    const std::vector<HitTestResult> hits = hitTestProvider->Cast(from, position - from);
    if (!hits.empty()) OnHitCollider.Raise(*this, hits);
}

void ProjectileBehaviour::UpdateRender(float) {
    Pose().SetPositionAndRotation(CalcPosition(RenderTime()), RotationAt(RenderTime()));
}

// What it hit is where it ends, not where the last frame showed it.
void ProjectileBehaviour::OnDestroy() {
    if (IsStarted()) Pose().SetPositionAndRotation(position, RotationAt(PhysicsTime()));
    SetStarted(false);
}

Quaternion OrientedProjectileBehaviour::RotationAt(float seconds) const {
    return LookRotation(CalcPosition(seconds + PhysicsStepTime()) - CalcPosition(seconds));
}

}  // namespace Tambrel
