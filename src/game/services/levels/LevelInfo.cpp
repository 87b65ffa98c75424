/*
 * Finds a level's data in the levels asset by its type and index, at each call.
 */
#include "game/services/levels/LevelInfo.h"

#include "game/services/data/DataHub.h"
#include "game/services/data/levels/LevelsData.h"

namespace Tambrel {

std::shared_ptr<const ILevelData> LevelInfo::LevelData() const { return DataHub::Levels().Get(LevelType, levelIndex); }

}  // namespace Tambrel
