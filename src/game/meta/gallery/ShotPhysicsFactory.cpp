/*
 * Picks the shot physics by level type and sets it up for a toy at a given root. The level's
 * active grindable is the toy, so there has to be one when CreateFromActiveLevel is called.
 */
#include "game/meta/gallery/ShotPhysicsFactory.h"

#include "game/flow/grinding/GrindingController.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CurveShotPhysics.h"
#include "game/meta/gallery/MortarShotPhysics.h"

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
        // Boss levels land here too: they differ in how they aim, not in how the shot flies.
        default: return Create<CannonShotPhysics>(toy, root);
    }
}

}  // namespace Tambrel
