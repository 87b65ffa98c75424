/*
 * Adds the aim controller that suits the level type to the cannon's object.
 */
#include "game/meta/gallery/aim/CannonAimFactory.h"

#include "engine/scene/SceneObject.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/gallery/CurveShotPhysics.h"
#include "game/meta/gallery/aim/BossAimController.h"
#include "game/meta/gallery/aim/DefaultAimController.h"
#include "game/meta/gallery/aim/MortarAimController.h"
#include "game/meta/gallery/aim/ShotCurveAimController.h"

using namespace Engine;

namespace Tambrel {

IAimController& CannonAimFactory::Create(Transform& parent, const LevelController& level, IShotPhysics& shot) {
    SceneObject& cannon = parent.Owner();
    switch (level.LevelInfo().LevelType) {
        case LevelType::Boss: return cannon.Add<BossAimController>();
        case LevelType::Mortar: return cannon.Add<MortarAimController>();
        case LevelType::ShotCurves: {
            auto& aim = cannon.Add<ShotCurveAimController>();
            // The cast throws std::bad_cast if the shot isn't a CurveShotPhysics.
            // ShotPhysicsFactory makes one for the same level type, so the two switches have to
            // agree on ShotCurves.
            aim.Initialize(dynamic_cast<CurveShotPhysics&>(shot));
            return aim;
        }
        default: return cannon.Add<DefaultAimController>();
    }
}

}  // namespace Tambrel
