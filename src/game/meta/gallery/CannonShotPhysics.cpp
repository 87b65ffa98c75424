/*
 * Flies a shot with the plain ProjectileBehaviour, at the gallery's cannon velocity and with no
 * gravity of its own passed in. When the shake is over, it raises an event with this object's pose
 * for whoever waits on it.
 */
#include "game/meta/gallery/CannonShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/meta/gallery/ProjectileBehaviour.h"
#include "game/meta/gallery/SphereCastProvider.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& CannonShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<ProjectileBehaviour>();
    projectile.Initialize(DataHub::ShootingGallery().CannonShootVelocity(),
                          std::make_unique<SphereCastProvider>(0.5f, 0.5f));
    return projectile;
}

void CannonShotPhysics::OnShaken() {
    ServicesHub::Instance().GameEventService().ShootEvents.ShakeCannonShootFinished.Raise(Pose());
}

}  // namespace Tambrel
