#include "game/meta/gallery/CannonShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/ProjectileBehaviour.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& CannonShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<ProjectileBehaviour>();
    projectile.Initialize({.velocity = DataHub::ShootingGallery().CannonShootVelocity()});
    return projectile;
}

void CannonShotPhysics::OnShaken() {
    ServicesHub::Instance().GameEventService().ShootEvents.ShakeCannonShootFinished.Raise(Pose());
}

}  // namespace Tambrel
