#include "game/shooting/aim/BossAimController.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/level/modes/BossModeController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/aim/LookRotationUtils.h"
#include "game/shooting/cannon/CannonPower.h"
#include "game/shooting/targets/boss/BossTargetAimZones.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"

using namespace Engine;

namespace Tambrel {

void BossAimController::FinishAim(Delegate<> onFinish) {
    const LevelController& level = NeedAbove<LevelController>(*this);
    const ShootingGalleryController& gallery = level.ShootingGalleryController();
    const auto& zones = Need<BossTargetAimZones>(*gallery.TargetsInfo().GetTargetById(0));
    const AimZone zone = DataHub::ShootingGallery().GetAimZoneByPower(gallery.CannonPower()->Power());
    const Vector3 point = zones.GetPoint(zone, level.BossModeController()->GetLaunchingShootingSectorAngleDeg());
    LookRotationUtils(level.GetAnchors())
        .CreateLookRotateSequence(point)
        .AppendCallback(std::move(onFinish))
        .Tagged(this);
}

}  // namespace Tambrel
