#include "game/shooting/aim/MortarAimController.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/cannon/CannonPower.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelAssets.h"

using namespace Engine;

namespace Tambrel {

void MortarAimController::OnWake() {
    const LevelController& level = NeedAbove<LevelController>(*this);
    levelData = &dynamic_cast<const MortarLevelAssetData&>(level.LevelData());
    power = level.ShootingGalleryController().CannonPower();
    barrel = &level.GetAnchors().CannonRotatePitchRoot();
}

void MortarAimController::OnUpdate() {
    const auto& angles = levelData->mortarAimToRotation;
    Raise(glm::mix(angles.At(AimZone::Yellow3), angles.At(AimZone::Green), power->Power()));
}

void MortarAimController::Raise(float degrees) { barrel->SetLocalAngles({0, 0, degrees}); }

void MortarAimController::FinishAim(Delegate<> onFinish) {
    SetEnabled(false);  // the power bar moves it no more
    Raise(levelData->mortarAimToRotation.At(DataHub::ShootingGallery().GetAimZoneByPower(power->Power())));
    onFinish();
}

}  // namespace Tambrel
