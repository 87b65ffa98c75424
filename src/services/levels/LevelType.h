#pragma once
#include "engine/describe/Enumeration.h"

namespace Tambrel {

ENGINE_ENUM(LevelType, int, None = 0, Default = 1, Bonus = 2, Boss = 3, Minigun = 4, Mortar = 5, ShotCurves = 6)

// Levels that the player sees as a treat between the ordinary ones.
constexpr bool IsBonus(LevelType type) {
    return type == LevelType::Bonus || type == LevelType::Minigun || type == LevelType::Mortar;
}

}  // namespace Tambrel
