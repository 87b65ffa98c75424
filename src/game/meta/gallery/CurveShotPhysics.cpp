/*
 * Sends a shot along a ready-made curve instead of a computed arc. The curve is created under the
 * cannon's physics root, handed to the projectile, and destroyed with this component or when the
 * next shot replaces it.
 */
#include "game/meta/gallery/CurveShotPhysics.h"

#include "engine/meshes/Spline.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CurveProjectile.h"
#include "game/meta/gallery/SphereCastProvider.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

ProjectileBehaviour& CurveShotPhysics::AddProjectile() {
    OnDestroy();  // the last shot's curve
    Transform& cannon = NeedAbove<LevelController>(*this).GetAnchors().StartCannonPhysicsRoot();
    spline = &ServicesHub::Instance().AssetServices().Level().InstantiateShotCurve(curvePath, &cannon);

    const float velocity = DataHub::ShootingGallery().CannonShootVelocity();
    // The step time is distance over velocity, so that a step covers at most the set distance at
    // this speed. If the distance were 0.2 and the velocity 20, a step would last 0.01 seconds.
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
