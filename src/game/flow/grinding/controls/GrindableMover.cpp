/*
 * Moves a toy between its idle place and the grinder as the player's touch begins and ends. It is
 * placed out of sight, glides in, and each change of touch then sends it the other way. isCutting
 * holds where it is headed, hasArrived whether it has reached the grinder, and
 * GrindableMovedToGrinder tells listeners of each move.
 */
#include "game/flow/grinding/controls/GrindableMover.h"

#include "engine/maths/Rotation.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/grinding/Grinder.h"
#include "game/flow/grinding/GrindingController.h"
#include "game/flow/grinding/input/StickInput.h"
#include "game/flow/grinding/input/StickInputRepository.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/GrindablesData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

Quaternion GrindableMover::GetIdleRotation() { return LookRotation(Direction::Down, Direction::Forward); }

void GrindableMover::OnWake() {
    events = &ServicesHub::Instance().GameEventService();
    constexpr float wayFromOffscreen = 5;
    // The rotation comes first because Up() below depends on it: it then points along the world's
    // forward, so the toy starts 5 units behind its idle place.
    Pose().SetRotation(GetIdleRotation());
    Pose().SetPosition(PlaceAtGrinder(DataHub::Grindables().grinderIdleOffset) - Pose().Up() * wayFromOffscreen);
}

void GrindableMover::OnStart() {
    const Vector3 place = PlaceAtGrinder(DataHub::Grindables().grinderIdleOffset);
    Tweens::For(this).MoveTo(place, motionSeconds).Then([this] { OnCameIn(); });
}

void GrindableMover::OnUpdate() {
    const StickInput* stick = StickInputRepository::Instance().Input();
    const bool isTouching = stick && stick->IsTouching();
    if (isTouching != isCutting) Move(isTouching);
}

void GrindableMover::Move(bool toGrinder) {
    isCutting = toGrinder;
    hasArrived = false;
    // A touch may come during the glide in or an earlier move, so that tween must not go on
    // pulling the toy elsewhere.
    Tweens::Kill(this);
    const GrindablesData& all = DataHub::Grindables();
    const Vector3 place = PlaceAtGrinder(toGrinder ? all.grinderCutOffset : all.grinderIdleOffset);
    Tweens::For(this).MoveTo(place, motionSeconds).Then([this] { hasArrived = isCutting; });
    if (!toGrinder) OnLeaving();
    events->GrindEvents.GrindableMovedToGrinder.Raise(toGrinder, motionSeconds);
}

void GrindableMover::OnDisable() {
    Tweens::Kill(this);
    // Listeners that were told true get their false even when the toy is switched off while
    // cutting.
    if (!isCutting) return;
    isCutting = hasArrived = false;
    events->GrindEvents.GrindableMovedToGrinder.Raise(false, motionSeconds);
}

Vector3 GrindableMover::PlaceAtGrinder(float zOffset) const {
    return GetAbove<GrindingController>()->Grinder().TransformCutPoint(zOffset);
}

}  // namespace Tambrel
