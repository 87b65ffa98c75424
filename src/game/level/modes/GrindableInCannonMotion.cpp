#include "game/level/modes/GrindableInCannonMotion.h"

#include "engine/tweens/Tweens.h"
#include "game/grinding/GrindingController.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

Sequence GrindableInCannonMotion::Run() {
    constexpr float flightSeconds = 0.8f, dropSeconds = 0.18f, slideSeconds = 0.18f;
    constexpr float soundAtSeconds = 0.58f;  // the clang comes when the toy slides in
    GrindEvents& events = ServicesHub::Instance().GameEventService().GrindEvents;
    LevelController& level = *ServicesHub::Instance().LevelService().ActiveLevel();
    GrindableRoot* toy = level.GrindingController().ActiveGrindable();

    const Vector3 before = level.GetAnchors().GrindableBeforeShotRoot().Position();
    const Transform& barrel = level.GetAnchors().GrindableOnShotRoot();
    const Vector3 inside = barrel.Position();
    const Quaternion along = barrel.Rotation();

    events.GrindableMovingToCannonBegan.Raise(flightSeconds, defaultEase);
    return Tweens::Sequence()
        .Append(Tweens::For(toy).MoveTo(before, flightSeconds))
        .Join(Tweens::For(toy).RotateTo(along, flightSeconds))
        .Append(Tweens::For(toy).MoveTo({before.x, inside.y, before.z}, dropSeconds))
        .Append(Tweens::For(toy).MoveTo(inside, slideSeconds).Eased(Ease::InCirc))
        .InsertCallback(soundAtSeconds, [&events] { events.GrindableLoadSoundBegan.Raise(); })
        .Tagged(this);
}

void GrindableInCannonMotion::Clear() { Tweens::Kill(this); }

}  // namespace Tambrel
