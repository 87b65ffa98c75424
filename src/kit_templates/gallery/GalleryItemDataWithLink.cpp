#include "kit_templates/gallery/GalleryItemDataWithLink.h"

#include "engine/drawing/Picture.h"

using namespace Engine;

namespace Kit {

void GalleryItemDataWithLink::GetIcon(OnIcon callback) {
    if (icon) return callback(icon);
    iconLink.GetAssetAsync([item = weak_from_this(), callback](const std::shared_ptr<Asset>& asset) {
        const auto picture = std::dynamic_pointer_cast<Picture>(asset);
        if (const auto stillThere = item.lock()) stillThere->icon = picture;
        callback(picture);
    });
}

}  // namespace Kit
