#pragma once
#include "engine/describe/Enumeration.h"

#include <memory>
#include <vector>

namespace Tambrel {

class ILevelData;

ENGINE_ENUM(LevelType, int, None = 0, Default = 1, Bonus = 2, Boss = 3, Minigun = 4, Mortar = 5, ShotCurves = 6)

// Levels that the player sees as a treat between the ordinary ones.
constexpr bool IsBonus(LevelType type) {
    return type == LevelType::Bonus || type == LevelType::Minigun || type == LevelType::Mortar;
}

// The places where levels are played.
ENGINE_ENUM(EnvironmentType, int, None = 0, DefaultBlue = 1, DefaultBrightBlue = 2, DefaultVioletBlue = 3,
            DefaultViolet = 4, DefaultLightGreen = 5, DefaultGreen = 6, DefaultYellow = 7, DefaultOrange = 8,
            BossPhone = 20, BossDiamond = 21, BossSafe = 22, BonusPirates = 30, BonusKitchen = 31, BonusIsles = 32,
            BonusIsles02 = 33, BonusIsles03 = 34, MinigunKitchen = 41)

// From where the player sees the shot. Names of two places mean that the camera goes from one to the other.
// The level order names modes by these numbers, as letters: never change one.
ENGINE_ENUM(ShootingGalleryCameraMode, int, None = 0, FollowBack = 1, StayNearCannon = 2, FollowLeft = 3,
            FollowRight = 4, FollowTop = 5, FollowRightFar = 6, FollowLeftFar = 7, FollowRightTop = 8,
            FollowLeftTop = 9, FollowBackFar = 10, FollowRightFarAngled = 11, FollowLeftFarAngled = 12,
            FollowRightAngled = 13, FollowLeftAngled = 14, FollowRightSideFar = 15, FollowLeftSideFar = 16,
            FollowBackFarBack = 17, FollowRightSideFarLeftAngled = 18, FollowRightFarAngledRightAngled = 19,
            FollowLeftAngledRightAngled = 20, FollowRightFarRightAngled = 21, FollowLeftFarLeftAngled = 22,
            FollowRightAngledRightFar = 23, FollowLeftAngledLeftFar = 24, FollowBackFarRight = 25,
            FollowBackFarLeftSideFar = 26, FollowRightFarLeftFar = 27, FollowLeftFarRightFar = 28,
            FollowLeftFarRightSideFar = 29, FollowBackRightTop = 30, FollowBackLeftFar = 31, Mortar = 32,
            CameraModeMin = FollowBack, CameraModeMax = Mortar)

namespace ShootingGalleryCameraModeExtension {

const std::vector<ShootingGalleryCameraMode>& CombinedModes();         // the camera goes through several places
const std::vector<ShootingGalleryCameraMode>& FollowDistantlyModes();  // it flies along at one place beside the shot

}  // namespace ShootingGalleryCameraModeExtension

// One step of the level order: which level it plays, and from where the shot is seen.
struct LevelInfo {
    Tambrel::LevelType LevelType = Tambrel::LevelType::Default;
    int levelIndex = 0;  // among the levels of its type, from 0; it goes round when there are fewer
    // None: the level's own.
    Tambrel::ShootingGalleryCameraMode ShootingGalleryCameraMode = Tambrel::ShootingGalleryCameraMode::None;

    // Loads the level's data.
    std::shared_ptr<const ILevelData> LevelData() const;

    bool operator==(const LevelInfo&) const = default;
};

}  // namespace Tambrel
