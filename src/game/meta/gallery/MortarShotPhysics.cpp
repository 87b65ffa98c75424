/*
 * Fires the mortar's shot with an OrientedProjectileBehaviour, at the mortar's own maximum
 * velocity. Unlike the straight cannon shot it passes a gravity, scaled by GravityMultiplier,
 * which bends the path.
 */
#include "game/meta/gallery/MortarShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/ProjectileBehaviour.h"
#include "game/meta/gallery/SphereCastProvider.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& MortarShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<OrientedProjectileBehaviour>();
    projectile.Initialize(DataHub::ShootingGallery().mortarMaxShootVelocity,
                          std::make_unique<SphereCastProvider>(0.5f, 1.0f), Gravity * GravityMultiplier);
    return projectile;
}

}  // namespace Tambrel
