#include "game/services/assets/ScreenAssets.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "game/services/assets/Paths.h"
#include "ui/screens/map/ProgressMapItem.h"

using namespace Engine;

namespace Tambrel {

std::shared_ptr<Picture> AnnouncerAssetService::LoadEmotionIcon(AnnouncerEmotionType emotion) const {
    return Resources::Load<Picture>(Paths::Icons::Announcer(emotion));
}

const ProgressMapItem* ProgressMapAssetService::LoadItem(LevelType type, ProgressMapItemState state) const {
    return Resources::LoadTemplate<ProgressMapItem>(Paths::ProgressMap::GetItem(type, state));
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBossIcon(TargetType boss) const {
    return Resources::Load<Picture>(Paths::ProgressMap::GetBossIcon(boss));
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBonusIcon(EnvironmentType environment) const {
    return Resources::Load<Picture>(Paths::ProgressMap::GetBonusIcon(environment));
}

std::shared_ptr<Picture> ShopAssetService::LoadIcon(const InventoryItem& item) const {
    return Resources::Load<Picture>(Paths::Icons::Shop(item));
}

}  // namespace Tambrel
