#include "game/shooting/targets/boss/BossTargetBehaviour.h"

#include "engine/meshes/Fracture.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/targets/TargetDef.h"
#include "game/shooting/targets/behaviours/FractureHelper.h"
#include "game/shooting/targets/boss/BossTargetAnimation.h"
#include "services/events/GameEvents.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void BossTargetBehaviour::Describe(Describer<BossTargetBehaviour>& type) {
    type.Base<TargetBehaviour>();
    ENGINE_FIELDS(BossTargetBehaviour, force, radius);
}
ENGINE_REGISTER(BossTargetBehaviour);

void BossTargetBehaviour::OnTargetDamaged(const ShootGrindableHitInfo& hit) {
    SceneObject& shot = hit.CannonShot->GetShotPhysics().Pose().Owner();
    for (Collider* collider : shot.GetAllBelow<Collider>()) collider->SetEnabled(false);
    if (auto* body = shot.GetBelow<Body>()) body->SetKinematic(true);
    // A parent of its own keeps its size when the boss flinches.
    Transform& root = NeedBelow<BossTargetAnimation>(*OwnTarget()).RotateRoot();
    shot.Pose().SetParent(&SceneObject::Create(shot.Name() + "_parent", &root).Pose());
}

void BossTargetBehaviour::OnTargetDestroyed(const ShootGrindableHitInfo&) {
    auto& fracture = NeedBelow<Fracture>(*this);
    FractureHelper::Explode(fracture, force, radius);
    if (SceneObject* pieces = fracture.PiecesRoot()) ReParentCannonShots(pieces->Pose());
}

void BossTargetBehaviour::ReParentCannonShots(Transform& pieces) {
    const TargetDef& target = *OwnTarget();
    for (CannonShot* shot : target.Owner().GetAllBelow<CannonShot>()) {
        Transform& carrier = shot->GetShotPhysics().Pose();
        if (const auto hit = CannonShot::TryFindGrindableHit(shot->Pose(), target)) {
            carrier.SetParent(&hit->collider->Pose());
            continue;
        }
        const auto distance = [&](const Transform* piece) {
            return glm::distance(piece->Position(), carrier.Position());
        };
        const auto& all = pieces.Children();
        carrier.SetParent(all.empty() ? nullptr : *std::ranges::min_element(all, {}, distance));
    }
}

}  // namespace Tambrel
