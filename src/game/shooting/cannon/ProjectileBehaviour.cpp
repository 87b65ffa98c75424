#include "game/shooting/cannon/ProjectileBehaviour.h"

#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/Spline.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Tambrel {

void UpdateBehaviour::Initialize(float stepSeconds) {
    if (stepSeconds <= 0) throw ArgumentOutOfRange("physicsStepTime");
    physicsStepTime = stepSeconds;
    physicsTime = renderTime = 0;
    isStarted = true;
}

void UpdateBehaviour::OnUpdate() {
    if (!isStarted) return;
    const Ref<UpdateBehaviour> self = this;
    renderTime += Time::Delta();
    while (self && isStarted && physicsTime + physicsStepTime <= renderTime) {
        physicsTime += physicsStepTime;
        UpdatePhysics(physicsStepTime);
    }
    if (self && isStarted) UpdateRender(Time::Delta());
}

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

void CurveProjectile::SetCurve(const Spline& newCurve) { curve = &newCurve; }

float CurveProjectile::DistanceOnCurve(float seconds) const {
    return Velocity() * seconds - glm::distance(InitialPosition, curve->PointAt(0));
}

Vector3 CurveProjectile::CalcPosition(float seconds) const {
    const float distance = DistanceOnCurve(seconds);
    const Vector3 entry = curve->PointAt(0);
    if (distance < 0) return entry + Normalise(entry - InitialPosition) * distance;
    const float t = curve->ParameterAt(distance);
    const float beyondEnd = std::max(distance - curve->Length(), 0.0f);
    return curve->PointAt(t) + curve->RotationAt(t) * Direction::Forward * beyondEnd;
}

// It leans into the curve before it gets there.
Quaternion CurveProjectile::RotationAt(float seconds) const {
    const float distance = DistanceOnCurve(seconds);
    if (distance >= 0) return curve->RotationAt(curve->ParameterAt(distance));
    const Vector3 way = curve->PointAt(0) - InitialPosition;
    return Slerp(LookRotation(way), curve->RotationAt(0), 1 + distance / glm::length(way));
}

}  // namespace Tambrel
