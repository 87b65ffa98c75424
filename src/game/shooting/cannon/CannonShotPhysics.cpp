#include "game/shooting/cannon/CannonShotPhysics.h"

#include "engine/scene/SceneObject.h"
#include "game/shooting/cannon/ProjectileBehaviour.h"
#include "game/shooting/cannon/SphereCastProvider.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/events/GameEvents.h"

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
