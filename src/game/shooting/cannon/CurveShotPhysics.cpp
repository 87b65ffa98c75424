#include "game/shooting/cannon/CurveShotPhysics.h"

#include "engine/meshes/Spline.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/cannon/CurveProjectile.h"
#include "game/shooting/cannon/SphereCastProvider.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& CurveShotPhysics::AddProjectile() {
    OnDestroy();  // the last shot's curve
    Transform& cannon = NeedAbove<LevelController>(*this).GetAnchors().StartCannonPhysicsRoot();
    spline = &ServicesHub::Instance().AssetServices().Level().InstantiateShotCurve(curvePath, &cannon);

    const float velocity = DataHub::ShootingGallery().CannonShootVelocity();
    auto& projectile = Owner().Add<CurveProjectile>();
    // It looks no further than its step, or it would come to rest in the air before a wall.
    projectile.Initialize(velocity, std::make_unique<SphereCastProvider>(0.5f, MaxFlyDistanceStepMeters), 0,
                          MaxFlyDistanceStepMeters / velocity);
    projectile.SetCurve(*spline);
    return projectile;
}

void CurveShotPhysics::OnDestroy() {
    if (spline) spline->Owner().Destroy();
}

}  // namespace Tambrel
