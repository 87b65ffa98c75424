#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

// The places where levels are played.
ENGINE_ENUM(EnvironmentType, int, None = 0, DefaultBlue = 1, DefaultBrightBlue = 2, DefaultVioletBlue = 3,
            DefaultViolet = 4, DefaultLightGreen = 5, DefaultGreen = 6, DefaultYellow = 7, DefaultOrange = 8,
            BossPhone = 20, BossDiamond = 21, BossSafe = 22, BonusPirates = 30, BonusKitchen = 31, BonusIsles = 32,
            BonusIsles02 = 33, BonusIsles03 = 34, MinigunKitchen = 41)

}  // namespace Tambrel
