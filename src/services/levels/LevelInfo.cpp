#include "services/levels/LevelInfo.h"

#include "services/data/DataHub.h"
#include "services/data/levels/LevelsData.h"

namespace Tambrel::ShootingGalleryCameraModeExtension {

using Mode = ShootingGalleryCameraMode;

static std::vector<Mode> ModesWhere(bool (*isWanted)(Mode)) {
    std::vector<Mode> modes;
    for (int number = static_cast<int>(Mode::CameraModeMin); number <= static_cast<int>(Mode::CameraModeMax);
         ++number) {
        if (isWanted(static_cast<Mode>(number))) modes.push_back(static_cast<Mode>(number));
    }
    return modes;
}

static bool IsCombined(Mode mode) { return mode >= Mode::FollowBackFarBack && mode <= Mode::FollowBackLeftFar; }

const std::vector<Mode>& CombinedModes() {
    static const std::vector<Mode> modes = ModesWhere(IsCombined);
    return modes;
}

const std::vector<Mode>& FollowDistantlyModes() {
    static const std::vector<Mode> modes =
        ModesWhere([](Mode mode) { return !IsCombined(mode) && mode != Mode::StayNearCannon; });
    return modes;
}

}  // namespace Tambrel::ShootingGalleryCameraModeExtension

namespace Tambrel {

std::shared_ptr<const ILevelData> LevelInfo::LevelData() const { return DataHub::Levels().Get(LevelType, levelIndex); }

}  // namespace Tambrel
