/*
 * Finds the map's items and icons by level type, state, boss or environment; nothing is copied
 * into the scene.
 */
#include "game/assets/ProgressMapAssets.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "services/assets/Paths.h"
#include "ui/screens/map/ProgressMap.h"

using namespace Engine;

namespace Tambrel {

// Points at the component on the template's own root. The result is null if the template is
// missing or its root has no `ProgressMapItem`.
const ProgressMapItem* ProgressMapAssetService::LoadItem(LevelType type, ProgressMapItemState state) const {
    const auto item = LoadTemplate(Paths::ProgressMap::GetItem(type, state));
    return item ? item->Root().Get<ProgressMapItem>() : nullptr;
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBossIcon(TargetType boss) const {
    return LoadSprite(Paths::ProgressMap::GetBossIcon(boss));
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBonusIcon(EnvironmentType environment) const {
    return LoadSprite(Paths::ProgressMap::GetBonusIcon(environment));
}

}  // namespace Tambrel
