/*
 * Describes and registers the V1 level assets, and works out a boss level's environment from the
 * boss itself.
 */
#include "services/data/levels/LevelAssetsV1.h"

using namespace Engine;

namespace Tambrel {

// The mortar, shot-curve and minigun settings stand side by side here, whichever of them a level
// has use for.
void DefaultLevelAssetDataV1::Describe(Describer<DefaultLevelAssetDataV1>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(DefaultLevelAssetDataV1, shootingMode, grindableType, targetMoneyReward, targets, finishTargets,
                  environmentType, shootingGalleryCameraMode, skyboxMaterial, cannonPhysicsType, mortarAimToRotation,
                  shotCurvesSet, shotCurveCorrectIndex, minigunTargetsSpawn, minigunTargetsNeedDestroy,
                  minigunTargetsSpeed, stepBetweenTargets, judges);
}
ENGINE_REGISTER(DefaultLevelAssetDataV1);

// No environment is stored among these fields; GetEnvironmentType supplies it, so Boss_Safe gives
// BossSafe.
void BossLevelAssetDataV1::Describe(Describer<BossLevelAssetDataV1>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(BossLevelAssetDataV1, bossTargetType, bossHealth, damages, grindables, extraGrindableType,
                  moneyPerBossDestroy, moneyPerUnusedGrindable, shootingGalleryCameraMode, judges);
}
ENGINE_REGISTER(BossLevelAssetDataV1);

EnvironmentType BossLevelAssetDataV1::GetEnvironmentType(TargetType boss) {
    switch (boss) {
        case TargetType::Boss_Phone: return EnvironmentType::BossPhone;
        case TargetType::Boss_Diamond: return EnvironmentType::BossDiamond;
        case TargetType::Boss_Safe: return EnvironmentType::BossSafe;
        // TargetType also covers targets that are no bosses, so they end here. A new boss needs a
        // case of its own above, or it throws too.
        default: throw InvalidOperation(NameOf(boss) + " is no boss.");
    }
}

}  // namespace Tambrel
