#include "game/meta/gallery/ShotPhysicsFactory.h"

#include "game/flow/grinding/GrindingController.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CurveShotPhysics.h"
#include "game/meta/gallery/MortarShotPhysics.h"

using namespace Engine;

namespace Tambrel {

IShotPhysics& ShotPhysicsFactory::CreateFromActiveLevel(LevelController& level) {
    GrindableRoot& toy = *level.GrindingController().ActiveGrindable();
    Transform& root = level.GetAnchors().CannonPhysicsRoot();
    switch (level.LevelInfo().LevelType) {
        case LevelType::Mortar: return Create<MortarShotPhysics>(toy, root);
        case LevelType::ShotCurves: return Create<CurveShotPhysics>(toy, root);
        default: return Create<CannonShotPhysics>(toy, root);
    }
}

}  // namespace Tambrel
