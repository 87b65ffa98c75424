#include "game/grinding/controls/GrindableMover.h"

#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/GrindingController.h"
#include "game/grinding/controls/OffscreenMoveHelper.h"
#include "game/grinding/controls/StickRoller.h"
#include "game/grinding/input/IStickInput.h"
#include "game/grinding/input/StickInputRepository.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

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

}  // namespace Tambrel
