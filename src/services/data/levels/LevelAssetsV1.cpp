#include "services/data/levels/LevelAssetsV1.h"

using namespace Engine;

namespace Tambrel {

void DefaultLevelAssetDataV1::Describe(Describer<DefaultLevelAssetDataV1>& type) {
    type.Base<DataAsset>();
    type.Field("shootingMode", &DefaultLevelAssetDataV1::shootingMode);
    type.Field("grindableType", &DefaultLevelAssetDataV1::grindableType);
    type.Field("targetMoneyReward", &DefaultLevelAssetDataV1::targetMoneyReward);
    type.Field("targets", &DefaultLevelAssetDataV1::targets);
    type.Field("finishTargets", &DefaultLevelAssetDataV1::finishTargets);
    type.Field("environmentType", &DefaultLevelAssetDataV1::environmentType);
    type.Field("shootingGalleryCameraMode", &DefaultLevelAssetDataV1::shootingGalleryCameraMode);
    type.Field("skyboxMaterial", &DefaultLevelAssetDataV1::skyboxMaterial);
    type.Field("cannonPhysicsType", &DefaultLevelAssetDataV1::cannonPhysicsType);
    type.Field("mortarAimToRotation", &DefaultLevelAssetDataV1::mortarAimToRotation);
    type.Field("shotCurvesSet", &DefaultLevelAssetDataV1::shotCurvesSet);
    type.Field("shotCurveCorrectIndex", &DefaultLevelAssetDataV1::shotCurveCorrectIndex);
    type.Field("minigunTargetsSpawn", &DefaultLevelAssetDataV1::minigunTargetsSpawn);
    type.Field("minigunTargetsNeedDestroy", &DefaultLevelAssetDataV1::minigunTargetsNeedDestroy);
    type.Field("minigunTargetsSpeed", &DefaultLevelAssetDataV1::minigunTargetsSpeed);
    type.Field("stepBetweenTargets", &DefaultLevelAssetDataV1::stepBetweenTargets);
    type.Field("judges", &DefaultLevelAssetDataV1::judges);
}
ENGINE_REGISTER(DefaultLevelAssetDataV1);

void BossLevelAssetDataV1::Describe(Describer<BossLevelAssetDataV1>& type) {
    type.Base<DataAsset>();
    type.Field("bossTargetType", &BossLevelAssetDataV1::bossTargetType);
    type.Field("bossHealth", &BossLevelAssetDataV1::bossHealth);
    type.Field("damages", &BossLevelAssetDataV1::damages);
    type.Field("grindables", &BossLevelAssetDataV1::grindables);
    type.Field("extraGrindableType", &BossLevelAssetDataV1::extraGrindableType);
    type.Field("moneyPerBossDestroy", &BossLevelAssetDataV1::moneyPerBossDestroy);
    type.Field("moneyPerUnusedGrindable", &BossLevelAssetDataV1::moneyPerUnusedGrindable);
    type.Field("shootingGalleryCameraMode", &BossLevelAssetDataV1::shootingGalleryCameraMode);
    type.Field("judges", &BossLevelAssetDataV1::judges);
}
ENGINE_REGISTER(BossLevelAssetDataV1);

EnvironmentType BossLevelAssetDataV1::GetEnvironmentType(TargetType boss) {
    switch (boss) {
        case TargetType::Boss_Phone: return EnvironmentType::BossPhone;
        case TargetType::Boss_Diamond: return EnvironmentType::BossDiamond;
        case TargetType::Boss_Safe: return EnvironmentType::BossSafe;
        default: throw InvalidOperation(NameOf(boss) + " is no boss.");
    }
}

}  // namespace Tambrel
