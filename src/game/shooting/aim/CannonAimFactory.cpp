#include "game/shooting/aim/CannonAimFactory.h"

#include "engine/scene/SceneObject.h"
#include "game/level/LevelController.h"
#include "game/shooting/aim/AimControllers.h"
#include "game/shooting/cannon/ShotPhysics.h"

using namespace Engine;

namespace Tambrel {

IAimController& CannonAimFactory::Create(Transform& parent, const LevelController& level, IShotPhysics& shot) {
    SceneObject& cannon = parent.Owner();
    switch (level.LevelInfo().LevelType) {
        case LevelType::Boss: return cannon.Add<BossAimController>();
        case LevelType::Mortar: return cannon.Add<MortarAimController>();
        case LevelType::ShotCurves: {
            auto& aim = cannon.Add<ShotCurveAimController>();
            aim.Initialize(dynamic_cast<CurveShotPhysics&>(shot));
            return aim;
        }
        case LevelType::None:
        case LevelType::Default:
        case LevelType::Bonus:
        case LevelType::Minigun: break;
    }
    return cannon.Add<DefaultAimController>();
}

}  // namespace Tambrel
