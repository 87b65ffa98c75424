#include "game/shooting/targets/behaviours/TargetApproachZone.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/targets/TargetDef.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(TargetApproachZone);

void TargetApproachZone::OnTriggerEnter(Collider& other) {
    auto* shot = other.GetAbove<CannonShot>();
    auto* target = GetAbove<TargetDef>();
    if (!shot || !target) return;
    const auto hit = CannonShot::TryFindGrindableHit(shot->Pose(), *target);
    if (!hit) return;
    const float distance = glm::distance(shot->Pose().Position(), hit->point);
    ServicesHub::Instance().GameEventService().ShootEvents.TargetApproaching.Raise({shot, target, distance});
}

}  // namespace Tambrel
