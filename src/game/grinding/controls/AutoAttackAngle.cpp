#include "game/grinding/controls/AutoAttackAngle.h"

#include "engine/loop/Time.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/controls/StickRoller.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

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

}  // namespace Tambrel
