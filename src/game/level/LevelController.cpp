#include "game/level/LevelController.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/cameras/GrindingCameraController.h"
#include "game/cameras/JudgesCameraController.h"
#include "game/cameras/ShootingGalleryCameraController.h"
#include "game/grinding/GrindingController.h"
#include "game/judges/JudgesController.h"
#include "game/level/GameVibrationController.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelSkybox.h"
#include "game/level/modes/BossModeController.h"
#include "game/level/modes/MinigunShotModeController.h"
#include "game/level/modes/SingleShotModeController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/targets/MinigunTargetsMoveController.h"
#include "game/sounds/GrindingSoundsController.h"
#include "game/sounds/ResultSoundsController.h"
#include "game/sounds/ShootingGallerySoundsController.h"
#include "services/data/levels/LevelAssets.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(LevelController);

LevelAnchors& LevelController::GetAnchors() const { return Need<LevelAnchors>(*this); }
BossAnchors& LevelController::GetBossAnchors() const { return Need<BossAnchors>(*this); }

ModeController& LevelController::ModeController() const { return Need<Tambrel::ModeController>(*this); }
SingleShotModeController* LevelController::SingleShotModeController() const {
    return Get<Tambrel::SingleShotModeController>();
}
BossModeController* LevelController::BossModeController() const { return Get<Tambrel::BossModeController>(); }
MinigunShotModeController* LevelController::MinigunShotModeController() const {
    return Get<Tambrel::MinigunShotModeController>();
}

std::shared_ptr<const GrindableAssetData> LevelController::GetGrindableData() const {
    return GrindingController().ActiveGrindable()->Data();
}

void LevelController::Initialize(const Tambrel::LevelInfo& info) {
    levelInfo = info;
    levelData = info.LevelData();
    const CommonLevelData& common = levelData->CommonLevelData();
    trophyType = GetTrophyTypeByEnvironment(common.environmentType);
    startShootingGalleryCameraMode = ResolveStartShootingGalleryCameraMode(common.shootingGalleryCameraMode, info);

    // Who was added earlier hears of an event earlier.
    grindingController = &Owner().Add<Tambrel::GrindingController>();
    shootingGalleryController = &Owner().Add<Tambrel::ShootingGalleryController>();
    AddMode();
    Owner().Add<GrindingCameraController>();
    Owner().Add<ShootingGalleryCameraController>();
    Owner().Add<GameVibrationController>();
    Owner().Add<GrindingSoundsController>();
    Owner().Add<ShootingGallerySoundsController>();
    Owner().Add<ResultSoundsController>();
    Owner().Add<LevelSkybox>();
}

void LevelController::AddMode() {
    switch (levelInfo.LevelType) {
        case LevelType::Minigun: {
            AddJudges();
            auto& belt = Owner().Add<MinigunTargetsMoveController>();
            startShootingGalleryCameraMode = ShootingGalleryCameraMode::StayNearCannon;
            Owner().Add<Tambrel::MinigunShotModeController>().Initialize(
                dynamic_cast<const MinigunLevelAssetData&>(*levelData), belt);
            break;
        }
        case LevelType::Boss:
            Owner().Add<Tambrel::BossModeController>().Initialize(dynamic_cast<const IBossLevelData&>(*levelData));
            break;
        case LevelType::None:
        case LevelType::Default:
        case LevelType::Bonus:
        case LevelType::Mortar:
        case LevelType::ShotCurves:
            AddJudges();
            Owner().Add<Tambrel::SingleShotModeController>().Initialize(*levelData);
    }
}

void LevelController::AddJudges() {
    if (!levelData->CommonLevelData().judges) return;
    judgesController = &Owner().Add<Tambrel::JudgesController>();
    Owner().Add<JudgesCameraController>();
}

ShootingGalleryCameraMode LevelController::ResolveStartShootingGalleryCameraMode(
    ShootingGalleryCameraMode levelDataCameraMode, const Tambrel::LevelInfo& info) {
    const ShootingGalleryCameraMode named = info.ShootingGalleryCameraMode;
    return named != ShootingGalleryCameraMode::None ? named : levelDataCameraMode;
}

}  // namespace Tambrel
