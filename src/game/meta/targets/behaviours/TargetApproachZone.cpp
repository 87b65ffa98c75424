/*
 * Announces that a shot is nearing a target: when a collider enters the trigger, it finds the shot
 * above that collider and the target above the zone, predicts the hit and raises
 * TargetApproaching.
 */
#include "game/meta/targets/behaviours/TargetApproachZone.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/CannonShot.h"
#include "game/meta/targets/TargetDef.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(TargetApproachZone);

void TargetApproachZone::OnTriggerEnter(Collider& other) {
    auto* shot = other.GetAbove<CannonShot>();
    auto* target = GetAbove<TargetDef>();
    if (!shot || !target) return;
    const auto hit = CannonShot::TryFindGrindableHit(shot->Pose(), *target);
    if (!hit) return;
    // Measured in a straight line to the predicted hit point, not to the target's own position.
    const float distance = glm::distance(shot->Pose().Position(), hit->point);
    ServicesHub::Instance().GameEventService().ShootEvents.TargetApproaching.Raise({shot, target, distance});
}

}  // namespace Tambrel
