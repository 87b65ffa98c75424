#pragma once
#include "services/data/levels/LevelDataInterfaces.h"

#include <limits>

// A level is a file under content/Data/Levels; its class says how it is played.
namespace Tambrel {

// What every level's file holds, and the rules of most kinds.
class LevelAssetData : public Engine::DataAsset, public ILevelData {
public:
    static void Describe(Engine::Describer<LevelAssetData>& type);
    const Tambrel::CommonLevelData& CommonLevelData() const override { return commonLevelData; }
    ScreenType GalleryScreen() const override { return ScreenType::ShootingGallery; }
    ScreenType ResultScreen() const override { return ScreenType::Result; }
    bool EndsWithFirstShot() const override { return true; }
    bool ShowsNewTarget() const override { return true; }
    float DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier) const override;
    float AimProgress(AimZone zone) const override;
    float LevelProgress(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims) const override;

    Tambrel::CommonLevelData commonLevelData;
};

// What the files of levels in another world hold besides: its sky, and a toy from there.
class OtherWorldLevelAssetData : public LevelAssetData, public ISkyboxProvider, public ILevelGrindableTypeProvider {
public:
    static void Describe(Engine::Describer<OtherWorldLevelAssetData>& type);
    ScreenType ResultScreen() const override { return ScreenType::Result_bonus; }
    bool ShowsNewTarget() const override { return false; }  // it has its own
    std::shared_ptr<Engine::Material> GetSkyboxMaterial() const override { return skyboxMaterial; }
    GrindableType LevelGrindableType() const override { return grindableType; }

    GrindableType grindableType = GrindableType::None;
    std::shared_ptr<Engine::Material> skyboxMaterial;
};

// One toy, one shot, a row of targets.
class DefaultLevelAssetData final : public LevelAssetData, public ITargetsSequenceDataProvider {
public:
    static void Describe(Engine::Describer<DefaultLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::Default; }
    const Tambrel::TargetsSequenceLevelData& TargetsSequenceLevelData() const override {
        return targetsSequenceLevelData;
    }

    Tambrel::TargetsSequenceLevelData targetsSequenceLevelData;
};

// The same in another world.
class BonusLevelAssetData final : public OtherWorldLevelAssetData, public ITargetsSequenceDataProvider {
public:
    static void Describe(Engine::Describer<BonusLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::Bonus; }
    const Tambrel::TargetsSequenceLevelData& TargetsSequenceLevelData() const override {
        return targetsSequenceLevelData;
    }

    Tambrel::TargetsSequenceLevelData targetsSequenceLevelData;
};

// Several toys against one big target.
class BossLevelAssetData final : public LevelAssetData, public IBossLevelData {
public:
    static void Describe(Engine::Describer<BossLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::Boss; }
    bool EndsWithFirstShot() const override { return false; }
    float DamageOf(float, AimZone zone, int, float) const override { return GetDamageByZone(zone); }
    const std::vector<GrindableType>& GetGrindables() const override { return grindables; }
    GrindableType GetExtraTryGrindable() const override { return extraGrindableType; }
    TargetType GetBossTargetType() const override { return bossTargetType; }
    float GetDamageByZone(AimZone zone) const override { return damages.At(zone); }
    float GetBossHealth() const override { return bossHealth; }
    int GetMoneyPerUnusedGrindable() const override { return moneyPerUnusedGrindable; }

    TargetType bossTargetType = TargetType::Boss_Phone;
    float bossHealth = 100;
    Engine::Dictionary<AimZone, float> damages;  // of one shot
    std::vector<GrindableType> grindables;
    GrindableType extraGrindableType = GrindableType::None;
    int moneyPerUnusedGrindable = 0;  // unused
};

// Many shots at targets that move past.
class MinigunLevelAssetData final : public OtherWorldLevelAssetData {
public:
    static void Describe(Engine::Describer<MinigunLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::Minigun; }
    ScreenType GalleryScreen() const override { return ScreenType::ShootingGalleryMinigun; }
    bool EndsWithFirstShot() const override { return false; }
    float DamageOf(float, AimZone, int, float) const override { return std::numeric_limits<float>::max(); }
    float LevelProgress(const std::vector<float>&, const std::vector<AimZone>& aims) const override;

    int minigunTargetsSpawn = 20;
    int minigunTargetsNeedDestroy = 3;  // then the level is won
    float minigunTargetsSpeed = 7;      // units a second; below 0 they come from the other side
    float stepBetweenTargets = 7;
};

// A high shot that comes down on the targets.
class MortarLevelAssetData final : public OtherWorldLevelAssetData {
public:
    static void Describe(Engine::Describer<MortarLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::Mortar; }
    float DamageOf(float grindProgress, AimZone zone, int, float) const override;

    Engine::Dictionary<AimZone, float> mortarAimToRotation;  // how steep the barrel stands, in degrees
};

// The ways that a shot can take in a shot-curve level.
class ShotCurvesSetAssetData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ShotCurvesSetAssetData>& type);
    std::vector<std::string> CurvePathsLeftToRight() const;

    std::vector<std::string> curvePathsLeftToRight;  // files under Prefabs/Levels/ShotCurves
};

// The player picks one of several curves; the targets stand along one of them.
class ShotCurvesLevelAssetData final : public LevelAssetData, public IShotCurvesProvider {
public:
    static void Describe(Engine::Describer<ShotCurvesLevelAssetData>& type);
    Tambrel::LevelType LevelType() const override { return Tambrel::LevelType::ShotCurves; }
    float AimProgress(AimZone zone) const override;
    std::vector<std::string> ShotCurvePaths() const override;
    int ShotCurveCorrectIndex() const override { return shotCurveCorrectIndex; }

    std::shared_ptr<ShotCurvesSetAssetData> shotCurvesSet;
    int shotCurveCorrectIndex = 0;
};

}  // namespace Tambrel
