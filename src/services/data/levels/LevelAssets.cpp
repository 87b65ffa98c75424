#include "services/data/levels/LevelAssets.h"

#include "services/assets/Paths.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/scoring/LevelScore.h"

using namespace Engine;

namespace Tambrel {

void CommonLevelData::Describe(Describer<Tambrel::CommonLevelData>& type) {
    type.Field("environmentType", &CommonLevelData::environmentType);
    type.Field("shootingGalleryCameraMode", &CommonLevelData::shootingGalleryCameraMode);
    type.Field("judges", &CommonLevelData::judges);
}

void TargetInfo::Describe(Describer<TargetInfo>& type) { type.Field("levelColor", &TargetInfo::levelColor); }

void TargetsSequenceLevelData::Describe(Describer<TargetsSequenceLevelData>& type) {
    type.Field("targets", &TargetsSequenceLevelData::targets);
    type.Field("finishTargets", &TargetsSequenceLevelData::finishTargets);
}

void LevelAssetData::Describe(Describer<LevelAssetData>& type) {
    type.Base<DataAsset>().Base<ILevelData>();
    type.Field("commonLevelData", &LevelAssetData::commonLevelData);
}

float LevelAssetData::DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier) const {
    return LevelScore::DamageOf(grindProgress, zone, targetsCount, multiplier);
}

float LevelAssetData::AimProgress(AimZone zone) const {
    return DataHub::ShootingGallery().GetTicketsRewardProgress(zone);
}

float LevelAssetData::LevelProgress(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims) const {
    return LevelScore::OfLevel(grindProgress, aims);
}

void OtherWorldLevelAssetData::Describe(Describer<OtherWorldLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    type.Field("grindableType", &OtherWorldLevelAssetData::grindableType);
    type.Field("skyboxMaterial", &OtherWorldLevelAssetData::skyboxMaterial);
}

void DefaultLevelAssetData::Describe(Describer<DefaultLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    type.Field("targetsSequenceLevelData", &DefaultLevelAssetData::targetsSequenceLevelData);
}
ENGINE_REGISTER(DefaultLevelAssetData);

void BonusLevelAssetData::Describe(Describer<BonusLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    type.Field("targetsSequenceLevelData", &BonusLevelAssetData::targetsSequenceLevelData);
}
ENGINE_REGISTER(BonusLevelAssetData);

void BossLevelAssetData::Describe(Describer<BossLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    type.Field("bossTargetType", &BossLevelAssetData::bossTargetType);
    type.Field("bossHealth", &BossLevelAssetData::bossHealth);
    type.Field("damages", &BossLevelAssetData::damages);
    type.Field("grindables", &BossLevelAssetData::grindables);
    type.Field("extraGrindableType", &BossLevelAssetData::extraGrindableType);
    type.Field("moneyPerUnusedGrindable", &BossLevelAssetData::moneyPerUnusedGrindable);
}
ENGINE_REGISTER(BossLevelAssetData);

void MinigunLevelAssetData::Describe(Describer<MinigunLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    type.Field("minigunTargetsSpawn", &MinigunLevelAssetData::minigunTargetsSpawn);
    type.Field("minigunTargetsNeedDestroy", &MinigunLevelAssetData::minigunTargetsNeedDestroy);
    type.Field("minigunTargetsSpeed", &MinigunLevelAssetData::minigunTargetsSpeed);
    type.Field("stepBetweenTargets", &MinigunLevelAssetData::stepBetweenTargets);
}
ENGINE_REGISTER(MinigunLevelAssetData);

float MinigunLevelAssetData::LevelProgress(const std::vector<float>&, const std::vector<AimZone>& aims) const {
    return LevelScore::OfMinigunLevel(minigunTargetsNeedDestroy, static_cast<int>(aims.size()));
}

void MortarLevelAssetData::Describe(Describer<MortarLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    type.Field("mortarAimToRotation", &MortarLevelAssetData::mortarAimToRotation);
}
ENGINE_REGISTER(MortarLevelAssetData);

float MortarLevelAssetData::DamageOf(float grindProgress, AimZone zone, int, float) const {
    return LevelScore::MortarDamageOf(grindProgress, zone);
}

void ShotCurvesSetAssetData::Describe(Describer<ShotCurvesSetAssetData>& type) {
    type.Base<DataAsset>();
    type.Field("curvePathsLeftToRight", &ShotCurvesSetAssetData::curvePathsLeftToRight);
}
ENGINE_REGISTER(ShotCurvesSetAssetData);

std::vector<std::string> ShotCurvesSetAssetData::CurvePathsLeftToRight() const {
    std::vector<std::string> paths;
    for (const std::string& file : curvePathsLeftToRight) {
        paths.push_back(Paths::Levels::ShotCurvesRoot + file.substr(0, file.rfind('.')));
    }
    return paths;
}

void ShotCurvesLevelAssetData::Describe(Describer<ShotCurvesLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    type.Field("shotCurvesSet", &ShotCurvesLevelAssetData::shotCurvesSet);
    type.Field("shotCurveCorrectIndex", &ShotCurvesLevelAssetData::shotCurveCorrectIndex);
}
ENGINE_REGISTER(ShotCurvesLevelAssetData);

std::vector<std::string> ShotCurvesLevelAssetData::ShotCurvePaths() const {
    return shotCurvesSet ? shotCurvesSet->CurvePathsLeftToRight() : std::vector<std::string>();
}

float ShotCurvesLevelAssetData::AimProgress(AimZone zone) const { return LevelScore::CurveProgress(zone); }

}  // namespace Tambrel
