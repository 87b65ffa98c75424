#include "game/shooting/cannon/ShotPhysics.h"

#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/Spline.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/Tweens.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/cannon/HitTests.h"
#include "game/shooting/cannon/ProjectileBehaviour.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

CannonShotShaker& CannonShotShaker::Create(Transform& carrier) {
    const std::vector<Transform*> carried = carrier.Children();
    SceneObject& root = SceneObject::Create(carrier.Name() + "_shake_root", &carrier);
    for (Transform* child : carried) child->SetParent(&root.Pose());
    return root.Add<CannonShotShaker>();
}

Tween CannonShotShaker::Shake() {
    Stop();
    const ShootingGalleryData& data = DataHub::ShootingGallery();
    const Vector3 axis = FromAxis(Direction::Forward, Random::Shared().Float(0, 180)) * Direction::Right;
    const auto swing = [this, axis](const Vector3& degrees) { Pose().SetLocalRotation(FromAxis(axis, degrees.x)); };
    return Tweens::Shake([] { return Vector3(0); }, swing, {data.shotShakeAttackAngleLimit, 0, 0},
                         data.shotShakeDuration, data.shotShakeVibrato, 0)
        .Tagged(this);
}

void CannonShotShaker::Stop() {
    Tweens::Kill(this);
    Pose().SetLocalRotation({1, 0, 0, 0});
}

float ShotPhysics::Speed() const { return projectile ? projectile->Velocity() : 0; }

void ShotPhysics::Shoot() {
    if (projectile) throw InvalidOperation(Name() + " flies already.");
    projectile = &AddProjectile();
    projectile->OnHitCollider.Add(
        [this](ProjectileBehaviour&, std::span<const HitTestResult> hits) { hitCollider.Raise(*this, hits); });
    projectile->Shoot();
}

void ShotPhysics::Stop() {
    if (projectile) DestroyNow(*projectile);
}

void ShotPhysics::Shake() {
    if (!shaker) shaker = &CannonShotShaker::Create(Pose());
    shaker->Shake().Then([this] { OnShaken(); });
}

void ShotPhysics::StopShake() {
    if (shaker) shaker->Stop();
}

ProjectileBehaviour& CannonShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<ProjectileBehaviour>();
    projectile.Initialize(DataHub::ShootingGallery().CannonShootVelocity(),
                          std::make_unique<SphereCastProvider>(0.5f, 0.5f));
    return projectile;
}

void CannonShotPhysics::OnShaken() {
    ServicesHub::Instance().GameEventService().ShootEvents.ShakeCannonShootFinished.Raise(Pose());
}

ProjectileBehaviour& MortarShotPhysics::AddProjectile() {
    auto& projectile = Owner().Add<OrientedProjectileBehaviour>();
    projectile.Initialize(DataHub::ShootingGallery().mortarMaxShootVelocity,
                          std::make_unique<SphereCastProvider>(0.5f, 1.0f), Gravity * GravityMultiplier);
    return projectile;
}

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
