#include "game/meta/gallery/MortarShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/ProjectileBehaviour.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& MortarShotPhysics::AddProjectile() {
    constexpr float gravity = -9.8f, multiplier = 4;  // quickly up, quickly down
    auto& projectile = Owner().Add<ProjectileBehaviour>();
    projectile.Initialize(
        {.velocity = DataHub::ShootingGallery().mortarMaxShootVelocity, .gravity = gravity * multiplier});
    return projectile;
}

}  // namespace Tambrel
