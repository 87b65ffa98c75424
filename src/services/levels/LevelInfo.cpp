#include "services/levels/LevelInfo.h"

#include "services/data/DataHub.h"
#include "services/data/levels/LevelsData.h"

namespace Tambrel {

std::shared_ptr<const ILevelData> LevelInfo::LevelData() const { return DataHub::Levels().Get(LevelType, levelIndex); }

}  // namespace Tambrel
