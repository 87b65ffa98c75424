#pragma once
#include "framework/links/AssetLink.h"
#include "kit_templates/gallery/GalleryItemData.h"

namespace Kit {

// A thing to collect whose icon is loaded when it is first shown.
class GalleryItemDataWithLink : public GalleryItemData, public std::enable_shared_from_this<GalleryItemDataWithLink> {
public:
    void GetIcon(OnIcon callback) override;  // with null when the link names no picture

    Tambrel::AssetLink iconLink;
};

}  // namespace Kit
