/*
 * Breaks a target in two stages: damage cracks the Fracture on the same object, and destruction
 * blows the pieces along the shot's path and has them swept away. FractureHelper does the work,
 * with the numbers set here.
 */
#include "game/meta/targets/behaviours/DefaultTargetBehaviour.h"

#include "engine/meshes/Fracture.h"
#include "engine/physics/Body.h"
#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/CannonShot.h"
#include "game/meta/targets/behaviours/FractureHelper.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void DefaultTargetBehaviour::Describe(Describer<DefaultTargetBehaviour>& type) {
    type.Base<TargetBehaviour>();
    type.Field("force", &DefaultTargetBehaviour::force);
    type.Field("radius", &DefaultTargetBehaviour::radius);
    type.Field("carry", &DefaultTargetBehaviour::carry);
    type.Field("piecesStaySeconds", &DefaultTargetBehaviour::piecesStaySeconds);
    type.Field("crackVfx", &DefaultTargetBehaviour::crackVfx);
    type.Field("breakVfx", &DefaultTargetBehaviour::breakVfx);
}
ENGINE_REGISTER(DefaultTargetBehaviour);

void DefaultTargetBehaviour::OnStart() {
    // Both handlers dereference the Fracture unchecked, so a target without one has to fail here,
    // at the start.
    if (!Get<Fracture>()) throw InvalidOperation("The target has no Fracture beside its DefaultTargetBehaviour.");
}

void DefaultTargetBehaviour::OnTargetDamaged(const ShootGrindableHitInfo&) {
    FractureHelper::Crack(*Get<Fracture>());
    if (crackVfx) crackVfx->SetActive(true);
}

void DefaultTargetBehaviour::OnTargetDestroyed(const ShootGrindableHitInfo& hit) {
    const Vector3 way = hit.CannonShot->GetShotPhysics().Pose().Forward();
    FractureHelper::Explode(*Get<Fracture>(), force, radius, way * carry);
    // Comes after Explode, because SweepAway reads the pieces' root at the call and not when the
    // delay ends.
    FractureHelper::SweepAway(*Get<Fracture>(), piecesStaySeconds);
    if (breakVfx) breakVfx->SetActive(true);
}

}  // namespace Tambrel
