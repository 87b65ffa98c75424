/*
 * Turns the cannon to the point on the boss that the player's power has earned. The power picks an
 * aim zone, and the zone together with the launching sector's angle gives the point. FinishAim
 * only starts the turn; onFinish runs at the end of the sequence.
 */
#include "game/meta/gallery/aim/BossAimController.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/flow/modes/BossModeController.h"
#include "game/meta/gallery/CannonPower.h"
#include "game/meta/gallery/ShootingGalleryController.h"
#include "game/meta/gallery/aim/LookRotationUtils.h"
#include "game/meta/targets/boss/BossTargetAimZones.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

void BossAimController::FinishAim(Delegate<> onFinish) {
    const LevelController& level = NeedAbove<LevelController>(*this);
    const ShootingGalleryController& gallery = level.ShootingGalleryController();
    // The boss is expected as target 0 with its aim zones on it, and the level needs its boss mode
    // controller and cannon power in place.
    const auto& zones = Need<BossTargetAimZones>(*gallery.TargetsInfo().GetTargetById(0));
    const AimZone zone = DataHub::ShootingGallery().GetAimZoneByPower(gallery.CannonPower()->Power());
    const Vector3 point = zones.GetPoint(zone, level.BossModeController()->GetLaunchingShootingSectorAngleDeg());
    LookRotationUtils(level.GetAnchors())
        .CreateLookRotateSequence(point)
        .AppendCallback(std::move(onFinish))
        .Tagged(this);
}

}  // namespace Tambrel
