/*
 * Turns a kind of thing, such as a boss or a popup, into a path and loads what lies there. Paths
 * alone knows the folders and names, so moved content needs a change there and not here. Shop
 * icons are loaded straight from Resources; the other pictures go through LoadSprite.
 */
#include "game/services/assets/ScreenAssets.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "game/services/assets/Paths.h"
#include "ui/screens/map/ProgressMapItem.h"

using namespace Engine;

namespace Tambrel {

std::shared_ptr<Picture> AnnouncerAssetService::LoadEmotionIcon(AnnouncerEmotionType emotion) const {
    return LoadSprite(Paths::Icons::Announcer(emotion));
}

std::shared_ptr<Template> PopupAssetService::Load(PopupType type) const {
    return LoadTemplate(Paths::Screens::GetPopup(type));
}

const ProgressMapItem* ProgressMapAssetService::LoadItem(LevelType type, ProgressMapItemState state) const {
    const auto item = LoadTemplate(Paths::ProgressMap::GetItem(type, state));
    // Null in two cases: there is no template, or its root has no ProgressMapItem.
    return item ? item->Root().Get<ProgressMapItem>() : nullptr;
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBossIcon(TargetType boss) const {
    return LoadSprite(Paths::ProgressMap::GetBossIcon(boss));
}

std::shared_ptr<Picture> ProgressMapAssetService::LoadBonusIcon(EnvironmentType environment) const {
    return LoadSprite(Paths::ProgressMap::GetBonusIcon(environment));
}

std::shared_ptr<Picture> ShopAssetService::LoadIcon(const InventoryItem& item) const {
    return Resources::Load<Picture>(Paths::Icons::Shop(item));
}

}  // namespace Tambrel
