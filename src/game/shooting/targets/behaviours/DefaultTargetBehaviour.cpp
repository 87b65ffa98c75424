#include "game/shooting/targets/behaviours/DefaultTargetBehaviour.h"

#include "engine/meshes/Fracture.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/shooting/targets/behaviours/FractureHelper.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void DefaultTargetBehaviour::Describe(Describer<DefaultTargetBehaviour>& type) {
    type.Base<TargetBehaviour>();
    ENGINE_FIELDS(DefaultTargetBehaviour, force, radius, crackVfx, breakVfx);
}
ENGINE_REGISTER(DefaultTargetBehaviour);

void DefaultTargetBehaviour::OnStart() {
    Need<Fracture>(*this);  // told now, not at the hit that breaks it
}

void DefaultTargetBehaviour::OnTargetDamaged(const ShootGrindableHitInfo&) {
    FractureHelper::Crack(Need<Fracture>(*this));
    if (crackVfx) crackVfx->SetActive(true);
}

void DefaultTargetBehaviour::OnTargetDestroyed(const ShootGrindableHitInfo&) {
    FractureHelper::Explode(Need<Fracture>(*this), force, radius);
    if (breakVfx) breakVfx->SetActive(true);
}

}  // namespace Tambrel
