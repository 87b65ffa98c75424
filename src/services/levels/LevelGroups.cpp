#include "services/levels/LevelGroups.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "services/abtests/AbTestData.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

namespace {

constexpr std::string_view smallLetters = "abcdefghijklmnopqrstuvwxyz";
constexpr std::string_view digits = "0123456789";

LevelType TypeOf(std::string_view letters) {
    if (letters == "b") return LevelType::Bonus;
    if (letters == "c") return LevelType::Boss;
    if (letters == "d") return LevelType::Minigun;
    if (letters == "e") return LevelType::Mortar;
    if (letters == "f") return LevelType::ShotCurves;
    return LevelType::Default;
}

ShootingGalleryCameraMode CameraModeOf(std::string_view letters) {
    int number = 0;
    if (letters.size() == 1) number = letters[0] - 'a' + 1;
    if (letters.size() == 2 && letters[0] == 'a') number = letters[1] - 'a' + 27;
    constexpr int last = static_cast<int>(ShootingGalleryCameraMode::Mortar);
    return number <= last ? static_cast<ShootingGalleryCameraMode>(number) : ShootingGalleryCameraMode::None;
}

// The first number of the item counts, with the letters that touch it.
std::optional<LevelInfo> ReadItem(std::string_view item) {
    const size_t number = item.find_first_of(digits);
    if (number == std::string_view::npos) return std::nullopt;
    const size_t before = number == 0 ? 0 : item.find_last_not_of(smallLetters, number - 1) + 1;
    const size_t after = std::min(item.find_first_not_of(digits, number), item.size());
    const size_t end = std::min(item.find_first_not_of(smallLetters, after), item.size());

    const std::optional<int64_t> level = ParseInteger(item.substr(number, after - number));
    if (!level || *level < 1 || *level > std::numeric_limits<int>::max()) return std::nullopt;
    return LevelInfo{TypeOf(item.substr(before, number - before)), static_cast<int>(*level) - 1,
                     CameraModeOf(item.substr(after, end - after))};
}

std::vector<LevelInfo> ReadOrder(std::string_view order) {
    std::vector<LevelInfo> levels;
    for (const std::string& item : Split(order, ',')) {
        const std::optional<LevelInfo> level = ReadItem(item);
        if (!level) return {};
        levels.push_back(*level);
    }
    return levels;
}

}  // namespace

LevelGroups::LevelGroups(std::string_view order) : levels(ReadOrder(order)) {
    if (!levels.empty()) return;
    Log::Error("The level order can't be read, the built-in one is taken: " + std::string(order));
    levels = ReadOrder(ICustomAbTestData().levels);
}

bool LevelGroups::CanBePlayed(std::string_view order) { return !ReadOrder(order).empty(); }

int LevelGroups::GetLevelIndex(int currentLevel) const { return std::max(0, currentLevel - 1) % GetLevelsCount(); }

}  // namespace Tambrel
