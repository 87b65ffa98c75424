#include "game/shooting/cannon/ShotPhysics.h"

#include "engine/tweens/Tween.h"
#include "game/shooting/cannon/CannonShotShaker.h"
#include "game/shooting/cannon/ProjectileBehaviour.h"

using namespace Engine;

namespace Tambrel {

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

}  // namespace Tambrel
