#include "game/shooting/cannon/MortarShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/ProjectileBehaviour.h"
#include "game/shooting/cannon/SphereCastProvider.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& MortarShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<OrientedProjectileBehaviour>();
    projectile.Initialize(DataHub::ShootingGallery().mortarMaxShootVelocity,
                          std::make_unique<SphereCastProvider>(0.5f, 1.0f), Gravity * GravityMultiplier);
    return projectile;
}

}  // namespace Tambrel
