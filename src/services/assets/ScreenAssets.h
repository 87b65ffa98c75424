#pragma once
#include "services/assets/AssetServiceBase.h"
#include "services/inventory/InventoryItem.h"
#include "services/screens/ScreenType.h"

#include <memory>

namespace Engine {
class Picture;
}

// Pictures and parts of the screens. A missing picture is null.
namespace Tambrel {

class AnnouncerAssetService : public AssetServiceBase {
public:
    std::shared_ptr<Engine::Picture> LoadEmotionIcon(AnnouncerEmotionType emotion) const;
};

class PopupAssetService : public AssetServiceBase {
public:
    explicit PopupAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    std::shared_ptr<Engine::Template> Load(PopupType type) const;
};

class ShopAssetService : public AssetServiceBase {
public:
    explicit ShopAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    std::shared_ptr<Engine::Picture> LoadIcon(const InventoryItem& item) const;
    std::shared_ptr<Engine::Picture> LoadCannonIcon(CannonSkinType skin) const { return LoadIcon(skin); }
    std::shared_ptr<Engine::Picture> LoadGrindableIcon(GrindableType toy) const { return LoadIcon(toy); }
    std::shared_ptr<Engine::Picture> LoadGrinderIcon(GrinderSkinType skin) const { return LoadIcon(skin); }
    std::shared_ptr<Engine::Picture> LoadTargetIcon(TargetType target) const { return LoadIcon(target); }
};

}  // namespace Tambrel
