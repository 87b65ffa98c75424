#pragma once
#include "engine/scene/Need.h"
#include "game/grinding/GrindableRoot.h"
#include "game/shooting/cannon/ShotPhysics.h"
#include "services/levels/LevelInfo.h"

namespace Tambrel {

class LevelController;

// Makes ground toys ready to be shot: each gets a carrier at the cannon's physics root that moves it.
namespace ShotPhysicsFactory {

// The level's toy, with the flight of its kind of level.
IShotPhysics& CreateFromActiveLevel(LevelController& level);
IShotPhysics& Create(LevelType levelType, GrindableRoot& toy, Engine::Transform& physicsRoot);

template <class TPhysics>
TPhysics& Create(GrindableRoot& toy, Engine::Transform& physicsRoot) {
    Engine::SceneObject& carrier =
        Engine::SceneObject::Create(Engine::ClassOf<TPhysics>().Name() + "_" + toy.Name(), &physicsRoot);
    TPhysics& physics = carrier.Add<TPhysics>();
    toy.Pose().SetParent(&carrier.Pose());
    return physics;
}

}  // namespace ShotPhysicsFactory

// The toy that it carries.
inline GrindableRoot& GetGrindableRoot(IShotPhysics& physics) {
    return Engine::NeedBelow<GrindableRoot>(physics.Pose());
}

}  // namespace Tambrel
