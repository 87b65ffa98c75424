#include "ui/kit_templates/menu/ProgressMapDataDelegate.h"

using namespace Engine;

namespace Kit {

void ProgressMapDataDelegate::Describe(Describer<ProgressMapDataDelegate>& type) {
    type.Base<DataAsset>();
    type.Field("LevelsData", &ProgressMapDataDelegate::LevelsData);
    type.Field("LevelStatesData", &ProgressMapDataDelegate::LevelStatesData);
    type.Field("FirstLevelIndexData", &ProgressMapDataDelegate::FirstLevelIndexData);
    type.Field("CurrentLevelIndexData", &ProgressMapDataDelegate::CurrentLevelIndexData);
}
ENGINE_REGISTER(ProgressMapDataDelegate);

}  // namespace Kit
