#include "game/shooting/cannon/ShotPhysicsFactory.h"

#include "game/grinding/GrindingController.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/cannon/ShotPhysics.h"

using namespace Engine;

namespace Tambrel {

IShotPhysics& ShotPhysicsFactory::CreateFromActiveLevel(LevelController& level) {
    return Create(level.LevelInfo().LevelType, *level.GrindingController().ActiveGrindable(),
                  level.GetAnchors().CannonPhysicsRoot());
}

IShotPhysics& ShotPhysicsFactory::Create(LevelType levelType, GrindableRoot& toy, Transform& root) {
    switch (levelType) {
        case LevelType::Mortar: return Create<MortarShotPhysics>(toy, root);
        case LevelType::ShotCurves: return Create<CurveShotPhysics>(toy, root);
        case LevelType::None:
        case LevelType::Default:
        case LevelType::Bonus:
        case LevelType::Boss:
        case LevelType::Minigun: break;
    }
    return Create<CannonShotPhysics>(toy, root);
}

}  // namespace Tambrel
