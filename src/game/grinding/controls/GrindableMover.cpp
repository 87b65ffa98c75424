#include "game/grinding/controls/GrindableMover.h"

#include "engine/loop/Time.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/GrindingController.h"
#include "game/grinding/controls/StickRoller.h"
#include "game/grinding/input/StickInput.h"
#include "game/grinding/input/StickInputRepository.h"
#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"
#include "services/events/GameEvents.h"
#include "services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

namespace OffscreenMoveHelper {

// Puts the target out of sight at once, and from there lets it slide to its place.
Sequence MoveFromOffscreen(Transform& target, const Vector3& endPosition, const Vector3& motionDirection) {
    constexpr float way = 5, seconds = 0.2f;
    target.SetPosition(endPosition - motionDirection * way);
    return Tweens::Sequence().Append(Tweens::For(target).MoveTo(endPosition, seconds));
}

}  // namespace OffscreenMoveHelper

void GrindableMover::OnWake() {
    events = &ServicesHub::Instance().GameEventService();
    Pose().SetRotation(StickRoller::GetIdleRotation());
    // Not any later: the toy may be drawn before our first update.
    const Vector3 place = TransformGrinderCutPoint(DataHub::Grindables().grinderIdleOffset);
    OffscreenMoveHelper::MoveFromOffscreen(Pose(), place, Pose().Up()).Then([this] { OnCameIn(); }).Tagged(this);
}

void GrindableMover::OnUpdate() {
    const IStickInput* stick = StickInputRepository::Instance().Input();
    const bool isTouching = stick && stick->IsTouching();
    if (isTouching != isCutting) Move(isTouching);
}

void GrindableMover::Move(bool toGrinder) {
    isCutting = toGrinder;
    hasArrived = false;
    Tweens::Kill(this);
    const GrindablesData& all = DataHub::Grindables();
    const Vector3 place = TransformGrinderCutPoint(toGrinder ? all.grinderCutOffset : all.grinderIdleOffset);
    Tweens::For(this).MoveTo(place, MotionDuration).Then([this] { hasArrived = isCutting; });
    if (!toGrinder) OnLeaving();
    events->GrindEvents.GrindableMovedToGrinder.Raise(toGrinder, MotionDuration);
}

void GrindableMover::OnDisable() {
    Tweens::Kill(this);
    if (!isCutting) return;
    isCutting = hasArrived = false;
    events->GrindEvents.GrindableMovedToGrinder.Raise(false, 0);
}

Vector3 GrindableMover::TransformGrinderCutPoint(float zOffset) const {
    return NeedAbove<GrindingController>(*this).Grinder().TransformCutPoint(zOffset);
}

ENGINE_REGISTER(StickGrindableMover);

void StickGrindableMover::OnStart() { ServicesHub::Instance().Sounds().Play(AudioKeys::Level::GrindItemAdd); }

void StickGrindableMover::OnCameIn() { events->GrindEvents.StickGrindableMoverInited.Raise(); }

ENGINE_REGISTER(AutoAttackAngle);

void AutoAttackAngle::OnUpdate() {
    GrindableMover::OnUpdate();
    if (!HasReachedGrinder()) return;
    const float step = Time::Delta() * resolver.ResolveAutoAttackAngleSpeedDegreesPerSecond();
    attackAngle += step;
    Pose().Rotate(Direction::Right, step);
    events->GrindEvents.GrindAutoAttackAngleChanged.Raise(std::abs(attackAngle));
}

void AutoAttackAngle::OnCameIn() { events->GrindEvents.AutoAttackAngleInited.Raise(); }

void AutoAttackAngle::OnLeaving() {
    attackAngle = 0;
    Tweens::For(this).RotateTo(StickRoller::GetIdleRotation(), MotionDuration);
}

ENGINE_REGISTER(AutoRotation);

void AutoRotation::OnPhysicsStep() {
    Pose().Rotate(Direction::Up, Time::Delta() * resolver.ResolveAutoRotateSpeedDegreesPerSecond());
}

}  // namespace Tambrel
