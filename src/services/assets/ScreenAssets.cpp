#include "services/assets/ScreenAssets.h"

#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "services/assets/Paths.h"

using namespace Engine;

namespace Tambrel {

std::shared_ptr<Picture> AnnouncerAssetService::LoadEmotionIcon(AnnouncerEmotionType emotion) const {
    return LoadSprite(Paths::Icons::Announcer(emotion));
}

std::shared_ptr<Template> PopupAssetService::Load(PopupType type) const {
    return LoadTemplate(Paths::Screens::GetPopup(type));
}

std::shared_ptr<Picture> ShopAssetService::LoadIcon(const InventoryItem& item) const {
    return Resources::Load<Picture>(Paths::Icons::Shop(item));
}

}  // namespace Tambrel
