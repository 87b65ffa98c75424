#include "game/level/modes/MinigunShotsPool.h"

#include "engine/physics/Body.h"
#include "engine/scene/TreeCopy.h"
#include "engine/tweens/Tweens.h"
#include "game/grinding/GrindableRoot.h"
#include "game/shooting/cannon/CannonShot.h"
#include "game/shooting/cannon/ShotPhysics.h"
#include "game/shooting/cannon/ShotPhysicsFactory.h"

using namespace Engine;

namespace Tambrel {

namespace {

template <class T>
void SafeDestroyComponent(const SceneObject& object) {
    if (T* component = object.GetBelow<T>(true)) DestroyNow(*component);
}

}  // namespace

MinigunShotsPool::MinigunShotsPool(Transform& cannonPhysicsRoot, GrindableRoot& toy, int capacity) {
    CreateShot(toy, cannonPhysicsRoot);
    for (int i = 1; i < capacity; ++i) {
        CreateShot(Instantiate(toy, toy.Pose().Position(), toy.Pose().Rotation(), &cannonPhysicsRoot),
                   cannonPhysicsRoot);
    }
}

void MinigunShotsPool::Dispose() {
    for (const Shot& shot : shots) {
        if (shot.physics) shot.physics->Owner().Destroy();
    }
    shots.clear();
}

void MinigunShotsPool::CreateShot(GrindableRoot& toy, Transform& cannonPhysicsRoot) {
    auto& physics = ShotPhysicsFactory::Create<CannonShotPhysics>(toy, cannonPhysicsRoot);
    shots.push_back({&physics, physics.Owner().Pose().Position()});
}

CannonShotPhysics& MinigunShotsPool::Pop() {
    const Shot& shot = shots[shotIndexToPop++ % shots.size()];
    SceneObject& carrier = shot.physics->Owner();
    Tweens::Kill(carrier.Pose());  // it may still be sinking
    carrier.Pose().SetPosition(shot.spawnPosition);
    carrier.SetActive(true);
    shot.physics->Stop();
    shot.physics->StopShake();
    // What its last flight left on it; loading the cannon adds new ones.
    SafeDestroyComponent<CannonShot>(carrier);
    SafeDestroyComponent<Body>(carrier);
    return *shot.physics;
}

}  // namespace Tambrel
