#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

class CannonShotPhysics;
class GrindableRoot;

// The ground toy and copies of it, fired in turn: nothing is made or destroyed while the minigun rattles.
class MinigunShotsPool {
public:
    MinigunShotsPool(Engine::Transform& cannonPhysicsRoot, GrindableRoot& toy, int capacity);
    MinigunShotsPool(const MinigunShotsPool&) = delete;
    ~MinigunShotsPool() { Dispose(); }

    // The one that was fired longest ago, back at the cannon, wherever it was.
    CannonShotPhysics& Pop();
    void Dispose();  // destroys the shots; nothing can be popped afterwards

private:
    struct Shot {
        Engine::Ref<CannonShotPhysics> physics;
        Engine::Vector3 spawnPosition;
    };
    void CreateShot(GrindableRoot& toy, Engine::Transform& cannonPhysicsRoot);

    std::vector<Shot> shots;
    size_t shotIndexToPop = 0;
};

}  // namespace Tambrel
