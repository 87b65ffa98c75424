/*
 * Describes the four fields that the map's delegate methods return, so that an asset can hold
 * them.
 */
#include "ui/kit_templates/menu/ProgressMapDataDelegate.h"

using namespace Engine;

namespace Kit {

void ProgressMapDataDelegate::Describe(Describer<ProgressMapDataDelegate>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(ProgressMapDataDelegate, LevelsData, LevelStatesData, FirstLevelIndexData, CurrentLevelIndexData);
}
ENGINE_REGISTER(ProgressMapDataDelegate);

}  // namespace Kit
