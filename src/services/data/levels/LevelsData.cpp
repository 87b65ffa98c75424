/*
 * Picks a level's path by type and running index, loads the file and hands it out only if it is a
 * level of that type.
 */
#include "services/data/levels/LevelsData.h"

#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

void LevelsData::Describe(Describer<LevelsData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(LevelsData, levelsAssetDataPaths, colorChangerDuration, lightRotationOnMenu, lightRotationOnGrinder,
                  lightRotationOnCannon, lightRotationOnMetaShop, lightRotationOnPowerMeter);
}
ENGINE_REGISTER(LevelsData);

std::shared_ptr<const ILevelData> LevelsData::Get(LevelType type, int index) const {
    const int count = GetCount(type);
    // This must come before the remainder below, since dividing by 0 is undefined.
    if (count == 0) throw KeyMissing("There are no levels of the type " + NameOf(type) + " in " + Path() + ".");
    // With 3 levels, index 7 gives entry 1. The index must not be negative, because the remainder
    // would be negative too.
    const std::string& path = levelsAssetDataPaths.At(type)[static_cast<size_t>(index % count)];
    const auto level = std::dynamic_pointer_cast<const ILevelData>(Resources::Load<DataAsset>(path));
    // The cast gives null both for a failed load and for an asset that is no level.
    if (!level || level->LevelType() != type) {
        throw InvalidOperation(path + " is no level of the type " + NameOf(type) + ".");
    }
    return level;
}

// A type without an entry counts as 0, the same as one with an empty list.
int LevelsData::GetCount(LevelType type) const {
    const std::vector<std::string>* paths = levelsAssetDataPaths.Find(type);
    return paths ? static_cast<int>(paths->size()) : 0;
}

}  // namespace Tambrel
