/*
 * Holds the V1 layout of level files as two data classes, one for bosses and one for the other
 * kinds. Neither derives from ILevelData, so LevelsData::Get throws when one of its paths leads to
 * such a file. The boss class still answers through IBossLevelData, just as BossLevelAssetData
 * does, so code that works on that interface can read either.
 */
#pragma once
#include "services/data/levels/LevelAssets.h"

// The first form of a level's file. Such files can still be read, but the game plays none of them.
namespace Tambrel {

ENGINE_ENUM(ShootingMode, int, None = 0, Single = 1, Minigun = 2)

// How a shot flies: straight, in an arc, or along a curve.
ENGINE_ENUM(CannonPhysicsType, int, None = 0, Cannon = 1, Mortar = 2, ShotCurve = 3)

// Every kind of level but a boss.
class DefaultLevelAssetDataV1 final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<DefaultLevelAssetDataV1>& type);

    ShootingMode shootingMode = ShootingMode::Single;
    GrindableType grindableType = GrindableType::None;
    int targetMoneyReward = 0;
    // Starts with nine entries that have no levelColor, and three for the finish, the same counts
    // as in TargetsSequenceLevelData.
    std::vector<TargetInfo> targets = std::vector<TargetInfo>(9);
    std::vector<TargetInfo> finishTargets = std::vector<TargetInfo>(3);
    EnvironmentType environmentType = EnvironmentType::None;
    ShootingGalleryCameraMode shootingGalleryCameraMode = ShootingGalleryCameraMode::FollowBack;
    std::shared_ptr<Engine::Material> skyboxMaterial;
    CannonPhysicsType cannonPhysicsType = CannonPhysicsType::Cannon;
    Engine::Dictionary<AimZone, float> mortarAimToRotation;
    // Null until a set is assigned, so it needs a check before use, as in
    // ShotCurvesLevelAssetData::ShotCurvePaths.
    std::shared_ptr<ShotCurvesSetAssetData> shotCurvesSet;
    int shotCurveCorrectIndex = 0;
    int minigunTargetsSpawn = 20;
    int minigunTargetsNeedDestroy = 3;
    float minigunTargetsSpeed = 7;
    float stepBetweenTargets = 7;
    bool judges = false;
};

class BossLevelAssetDataV1 final : public Engine::DataAsset, public IBossLevelData {
public:
    static void Describe(Engine::Describer<BossLevelAssetDataV1>& type);

    static EnvironmentType GetEnvironmentType(TargetType boss);  // an error for other targets

    // The reference points into this asset, so the asset must outlive its use.
    const std::vector<GrindableType>& GetGrindables() const override { return grindables; }
    GrindableType GetExtraTryGrindable() const override { return extraGrindableType; }
    TargetType GetBossTargetType() const override { return bossTargetType; }
    float GetDamageByZone(AimZone zone) const override { return damages.At(zone); }
    float GetBossHealth() const override { return bossHealth; }
    int GetMoneyPerUnusedGrindable() const override { return moneyPerUnusedGrindable; }
    // This and the camera mode are not part of IBossLevelData, so a caller needs the class itself
    // to ask for them.
    int GetMoneyPerBossDestroy() const { return moneyPerBossDestroy; }
    ShootingGalleryCameraMode GetShootingGalleryCameraMode() const { return shootingGalleryCameraMode; }
    // A fixed answer with no field behind it. The return type is written with its namespace
    // because the method's name hides the enumeration inside the class.
    Tambrel::CannonPhysicsType CannonPhysicsType() const { return Tambrel::CannonPhysicsType::Cannon; }

    // One of the three types that GetEnvironmentType accepts, so an asset left at its defaults
    // gives BossPhone and no error.
    TargetType bossTargetType = TargetType::Boss_Phone;
    float bossHealth = 100;
    Engine::Dictionary<AimZone, float> damages;
    std::vector<GrindableType> grindables;
    GrindableType extraGrindableType = GrindableType::None;
    int moneyPerBossDestroy = 0;
    int moneyPerUnusedGrindable = 0;
    ShootingGalleryCameraMode shootingGalleryCameraMode = ShootingGalleryCameraMode::FollowBack;
    bool judges = false;
};

}  // namespace Tambrel
