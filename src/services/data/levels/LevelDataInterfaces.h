#pragma once
#include "engine/drawing/Material.h"
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"
#include "services/scoring/LevelScore.h"
#include "services/screens/ScreenType.h"

// The sides of a level's data. Each part of the game asks for the side that it needs:
//
//     if (const auto* sky = dynamic_cast<const ISkyboxProvider*>(&level)) Show(sky->GetSkyboxMaterial());
namespace Tambrel {

struct CommonLevelData {
    static void Describe(Engine::Describer<CommonLevelData>& type);
    EnvironmentType environmentType = EnvironmentType::None;
    // Used when the level order names none.
    Tambrel::ShootingGalleryCameraMode shootingGalleryCameraMode = Tambrel::ShootingGalleryCameraMode::FollowBack;
    bool judges = false;

    EnvironmentType GetEnvironmentType() const { return environmentType; }
    Tambrel::ShootingGalleryCameraMode GetShootingGalleryCameraMode() const { return shootingGalleryCameraMode; }
};

class ICommonLevelDataProvider {
public:
    virtual ~ICommonLevelDataProvider() = default;
    virtual const Tambrel::CommonLevelData& CommonLevelData() const = 0;
};

// What kinds of levels do differently, the level itself tells.
class ILevelData : public ICommonLevelDataProvider {
public:
    virtual Tambrel::LevelType LevelType() const = 0;

    virtual ScreenType GalleryScreen() const = 0;
    virtual ScreenType ResultScreen() const = 0;
    virtual bool EndsWithFirstShot() const = 0;  // the others tell their end themselves
    virtual bool ShowsNewTarget() const = 0;     // one that the player has just unlocked joins the row

    // How much one shot can break, what an aim is worth, and how well the whole level went. Progress runs from 0 to 1.
    virtual float DamageOf(float grindProgress, AimZone zone, int targetsCount, float multiplier) const = 0;
    virtual float AimProgress(AimZone zone) const = 0;
    virtual float LevelProgress(const std::vector<float>& grindProgress, const std::vector<AimZone>& aims) const = 0;
};

class ISkyboxProvider {
public:
    virtual ~ISkyboxProvider() = default;
    virtual std::shared_ptr<Engine::Material> GetSkyboxMaterial() const = 0;
};

// Levels with a toy of their own; the others are played with the one that the player chose.
class ILevelGrindableTypeProvider {
public:
    virtual ~ILevelGrindableTypeProvider() = default;
    virtual GrindableType LevelGrindableType() const = 0;
};

struct TargetInfo {
    static void Describe(Engine::Describer<TargetInfo>& type);
    std::optional<Engine::Colour> levelColor;  // the level takes it when this target is hit
};

struct TargetsSequenceLevelData {
    static void Describe(Engine::Describer<TargetsSequenceLevelData>& type);
    std::vector<TargetInfo> targets = std::vector<TargetInfo>(9);
    std::vector<TargetInfo> finishTargets = std::vector<TargetInfo>(3);
};

class ITargetsSequenceDataProvider {
public:
    virtual ~ITargetsSequenceDataProvider() = default;
    virtual const Tambrel::TargetsSequenceLevelData& TargetsSequenceLevelData() const = 0;
};

class IShotCurvesProvider {
public:
    virtual ~IShotCurvesProvider() = default;
    virtual std::vector<std::string> ShotCurvePaths() const = 0;  // templates, from left to right
    virtual int ShotCurveCorrectIndex() const = 0;                // the targets stand along this one
};

class IBossLevelData {
public:
    virtual ~IBossLevelData() = default;
    virtual const std::vector<GrindableType>& GetGrindables() const = 0;  // ground and shot one after the other
    virtual GrindableType GetExtraTryGrindable() const = 0;
    virtual TargetType GetBossTargetType() const = 0;
    virtual float GetDamageByZone(AimZone zone) const = 0;
    virtual float GetBossHealth() const = 0;
    virtual int GetMoneyPerUnusedGrindable() const = 0;
};

}  // namespace Tambrel
