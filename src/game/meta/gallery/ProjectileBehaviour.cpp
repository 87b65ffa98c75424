/*
 * Moves the object along an arc computed from the time since the shot, and sweeps a sphere along
 * it in fixed steps to find hits. Two clocks run: stepTime for the sweeps and frameTime for what
 * is shown. Initialize comes first, then Shoot, which takes start and direction from the pose.
 */
#include "game/meta/gallery/ProjectileBehaviour.h"

#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"

#include <array>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ProjectileBehaviour);

void ProjectileBehaviour::Initialize(const Flight& newFlight) {
    // A step of zero would never let stepTime pass frameTime, and the loop in OnUpdate wouldn't
    // end.
    if (newFlight.stepSeconds <= 0) throw ArgumentOutOfRange("stepSeconds");
    flight = newFlight;
    isStarted = false;
}

void ProjectileBehaviour::Shoot() {
    start = position = Pose().Position();
    direction = Pose().Forward();
    stepTime = frameTime = 0;
    isStarted = true;
}

Vector3 ProjectileBehaviour::CalcPosition(float seconds) const {
    // With a gravity of -10, two seconds give 0.5 * -10 * 4, so 20 units down.
    const Vector3 fall = Direction::Up * (0.5f * flight.gravity * seconds * seconds);
    return start + direction * (flight.velocity * seconds) + fall;
}

Quaternion ProjectileBehaviour::RotationAt(float seconds) const {
    return LookRotation(CalcPosition(seconds + flight.stepSeconds) - CalcPosition(seconds));
}

void ProjectileBehaviour::OnUpdate() {
    if (!isStarted) return;
    const Ref<ProjectileBehaviour> self = this;  // a hit may destroy it
    // With steps of 0.016, a first frame of 0.033 runs two sweeps, up to 0.032, and shows the
    // object at 0.033.
    frameTime += Time::Delta();
    while (self && isStarted && stepTime + flight.stepSeconds <= frameTime) Step();
    if (self && isStarted) Pose().SetPositionAndRotation(CalcPosition(frameTime), RotationAt(frameTime));
}

void ProjectileBehaviour::Step() {
    const Vector3 from = position;
    stepTime += flight.stepSeconds;
    position = CalcPosition(stepTime);
    const Vector3 way = position - from;
    std::array<CastHit, 16> hits;
    const size_t count = Physics::CastSphere(from, flight.hitRadius, way, hits, glm::length(way));
    // Has to stay last: a listener may destroy the projectile, and OnDestroy then needs the
    // position and stepTime already advanced.
    if (count) OnHitCollider.Raise(*this, std::span(hits).first(count));
}

// What it hit is where it ends, not where the last frame showed it.
void ProjectileBehaviour::OnDestroy() {
    if (isStarted) Pose().SetPositionAndRotation(position, RotationAt(stepTime));
    isStarted = false;
}

}  // namespace Tambrel
