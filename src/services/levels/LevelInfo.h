#pragma once
#include "services/levels/LevelType.h"
#include "services/levels/ShootingGalleryCameraMode.h"

#include <memory>

namespace Tambrel {

class ILevelData;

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
