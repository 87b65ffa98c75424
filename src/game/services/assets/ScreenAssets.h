/*
 * Offers screens their pictures and templates by game type, so that callers never handle a path.
 * Each class covers one area and gets its loading from AssetServiceBase. Three of them can be
 * given a pool, which they pass on to that base.
 */
#pragma once
#include "game/flow/levels/EnvironmentType.h"
#include "game/flow/levels/LevelType.h"
#include "game/services/assets/AssetServiceBase.h"
#include "game/services/inventory/InventoryItem.h"
#include "ui/framework/ScreenType.h"
#include "ui/screens/announcer/AnnouncerEmotionType.h"
#include "ui/screens/map/ProgressMapItemState.h"

#include <memory>

namespace Engine {
class Picture;
}

// Pictures and parts of the screens. A missing picture is null.
namespace Tambrel {

class ProgressMapItem;

class AnnouncerAssetService : public AssetServiceBase {
public:
    std::shared_ptr<Engine::Picture> LoadEmotionIcon(AnnouncerEmotionType emotion) const;
};

class ProgressMapAssetService : public AssetServiceBase {
public:
    // The pool is optional, and without one the base gets null. Being explicit, the constructor
    // keeps a bare pool pointer from turning into a service unnoticed.
    explicit ProgressMapAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    // Points to the component inside the template, not to a new object, hence the const.
    const ProgressMapItem* LoadItem(LevelType type, ProgressMapItemState state) const;  // to be copied
    std::shared_ptr<Engine::Picture> LoadBossIcon(TargetType boss) const;
    std::shared_ptr<Engine::Picture> LoadBonusIcon(EnvironmentType environment) const;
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
    // This and the three below rely on each type converting to InventoryItem by itself. They end
    // in the same LoadIcon, so a change there reaches all four.
    std::shared_ptr<Engine::Picture> LoadCannonIcon(CannonSkinType skin) const { return LoadIcon(skin); }
    std::shared_ptr<Engine::Picture> LoadGrindableIcon(GrindableType toy) const { return LoadIcon(toy); }
    std::shared_ptr<Engine::Picture> LoadGrinderIcon(GrinderSkinType skin) const { return LoadIcon(skin); }
    std::shared_ptr<Engine::Picture> LoadTargetIcon(TargetType target) const { return LoadIcon(target); }
};

}  // namespace Tambrel
