#pragma once
#include <vector>
#include "engine/describe/Enumeration.h"

namespace Tambrel {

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

}  // namespace Tambrel
