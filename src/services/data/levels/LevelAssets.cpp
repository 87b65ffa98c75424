/*
 * Describes the fields of each kind of level file to the engine and holds the rules by which the
 * kinds are scored. LevelAssetData passes damage, aim and level progress on to shared scoring code
 * and gallery data. A kind with another rule overrides just that method, and callers reach it
 * through ILevelData without knowing the class.
 */
#include "services/data/levels/LevelAssets.h"

#include "services/assets/Paths.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/scoring/LevelScore.h"

using namespace Engine;

namespace Tambrel {

void CommonLevelData::Describe(Describer<Tambrel::CommonLevelData>& type) {
    ENGINE_FIELDS(CommonLevelData, environmentType, shootingGalleryCameraMode, judges);
}

void TargetInfo::Describe(Describer<TargetInfo>& type) { ENGINE_FIELDS(TargetInfo, levelColor); }

void TargetsSequenceLevelData::Describe(Describer<TargetsSequenceLevelData>& type) {
    ENGINE_FIELDS(TargetsSequenceLevelData, targets, finishTargets);
}

// LevelAssetData leaves LevelType pure, so it can't be created by itself and has no registration.
// The same holds for OtherWorldLevelAssetData.
void LevelAssetData::Describe(Describer<LevelAssetData>& type) {
    type.Base<DataAsset>().Base<ILevelData>();
    ENGINE_FIELDS(LevelAssetData, commonLevelData);
}

// Default, bonus and shot-curve levels use this rule; boss, minigun and mortar levels have their
// own.
float LevelAssetData::DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier) const {
    return LevelScore::DamageOf(grindProgress, zone, targetsCount, multiplier);
}

// The value comes from the shooting gallery's shared data and not from the level's file, so a
// change there reaches every kind that keeps this method.
float LevelAssetData::AimProgress(AimZone zone) const {
    return DataHub::ShootingGallery().GetTicketsRewardProgress(zone);
}

float LevelAssetData::LevelProgress(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims) const {
    return LevelScore::OfLevel(grindProgress, aims);
}

void OtherWorldLevelAssetData::Describe(Describer<OtherWorldLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    ENGINE_FIELDS(OtherWorldLevelAssetData, grindableType, skyboxMaterial);
}

void DefaultLevelAssetData::Describe(Describer<DefaultLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    ENGINE_FIELDS(DefaultLevelAssetData, targetsSequenceLevelData);
}
ENGINE_REGISTER(DefaultLevelAssetData);

void BonusLevelAssetData::Describe(Describer<BonusLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    ENGINE_FIELDS(BonusLevelAssetData, targetsSequenceLevelData);
}
ENGINE_REGISTER(BonusLevelAssetData);

// damages feeds DamageOf through GetDamageByZone, so neither the grinding nor the number of
// targets changes what a shot does to a boss.
void BossLevelAssetData::Describe(Describer<BossLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    ENGINE_FIELDS(BossLevelAssetData, bossTargetType, bossHealth, damages, grindables, extraGrindableType,
                  moneyPerUnusedGrindable);
}
ENGINE_REGISTER(BossLevelAssetData);

void MinigunLevelAssetData::Describe(Describer<MinigunLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    ENGINE_FIELDS(MinigunLevelAssetData, minigunTargetsSpawn, minigunTargetsNeedDestroy, minigunTargetsSpeed,
                  stepBetweenTargets);
}
ENGINE_REGISTER(MinigunLevelAssetData);

// Only the number of aims counts, not their zones or the grinding: with 3 targets to destroy and
// two aims, the score is worked out from 3 and 2.
float MinigunLevelAssetData::LevelProgress(const std::vector<float>&, const std::vector<AimZone>& aims) const {
    return LevelScore::OfMinigunLevel(minigunTargetsNeedDestroy, static_cast<int>(aims.size()));
}

void MortarLevelAssetData::Describe(Describer<MortarLevelAssetData>& type) {
    type.Base<OtherWorldLevelAssetData>();
    ENGINE_FIELDS(MortarLevelAssetData, mortarAimToRotation);
}
ENGINE_REGISTER(MortarLevelAssetData);

// The number of targets and the multiplier have no part in a mortar's damage.
float MortarLevelAssetData::DamageOf(float grindProgress, AimZone zone, int, float) const {
    return LevelScore::MortarDamageOf(grindProgress, zone);
}

void ShotCurvesSetAssetData::Describe(Describer<ShotCurvesSetAssetData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ShotCurvesSetAssetData, curvePathsLeftToRight);
}
ENGINE_REGISTER(ShotCurvesSetAssetData);

// Cuts each file name at its last dot and puts the root in front: "Arc.prefab" becomes the root
// followed by "Arc". A name without a dot stays whole, since rfind then gives npos. No entry is
// dropped, so a position in the result is the same position in the field, which
// shotCurveCorrectIndex relies on.
std::vector<std::string> ShotCurvesSetAssetData::CurvePathsLeftToRight() const {
    std::vector<std::string> paths;
    for (const std::string& file : curvePathsLeftToRight) {
        paths.push_back(Paths::Levels::ShotCurvesRoot + file.substr(0, file.rfind('.')));
    }
    return paths;
}

void ShotCurvesLevelAssetData::Describe(Describer<ShotCurvesLevelAssetData>& type) {
    type.Base<LevelAssetData>();
    ENGINE_FIELDS(ShotCurvesLevelAssetData, shotCurvesSet, shotCurveCorrectIndex);
}
ENGINE_REGISTER(ShotCurvesLevelAssetData);

// Without a set the list is empty while shotCurveCorrectIndex may still be 0, so a caller must
// check the list before it uses the index.
std::vector<std::string> ShotCurvesLevelAssetData::ShotCurvePaths() const {
    return shotCurvesSet ? shotCurvesSet->CurvePathsLeftToRight() : std::vector<std::string>();
}

// Only the worth of an aim differs here; damage and level progress stay those of LevelAssetData.
float ShotCurvesLevelAssetData::AimProgress(AimZone zone) const { return LevelScore::CurveProgress(zone); }

}  // namespace Tambrel
