#pragma once
#include "services/levels/LevelInfo.h"

#include <string_view>
#include <vector>

namespace Tambrel {

// The order in which levels are played, again and again.
//
// It is written as "a1s,d2,c1j": a letter for the type (a default, b bonus, c boss, d minigun, e mortar, f shot
// curves), the level's number, and letters for the camera mode (a is 1, z 26, aa 27, af 32; none leaves it to the
// level).
class LevelGroups {
public:
    // A text that can't be read is logged, and the built-in order is taken.
    explicit LevelGroups(std::string_view order);
    // Whether it can be read; the game has levels of every type.
    static bool CanBePlayed(std::string_view order);

    int GetLevelsCount() const { return static_cast<int>(levels.size()); }
    int GetLevelIndex(int currentLevel) const;  // the place of the player's level in the order, from 0
    const LevelInfo& GetLevelInfo(int currentLevel) const { return GetLevelInfoByIndex(GetLevelIndex(currentLevel)); }
    const LevelInfo& GetLevelInfoByIndex(int index) const { return levels.at(static_cast<size_t>(index)); }

private:
    std::vector<LevelInfo> levels;
};

}  // namespace Tambrel
