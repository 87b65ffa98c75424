#pragma once
#include "game/flow/levels/EnvironmentType.h"
#include "game/flow/levels/LevelType.h"
#include "game/services/inventory/InventoryItem.h"
#include "ui/screens/announcer/AnnouncerEmotionType.h"
#include "ui/screens/map/ProgressMapItemState.h"

#include <memory>

namespace Engine {
class Picture;
}

// Pictures and parts of the screens. A missing picture is null.
namespace Tambrel {

class ProgressMapItem;

class AnnouncerAssetService {
public:
    std::shared_ptr<Engine::Picture> LoadEmotionIcon(AnnouncerEmotionType emotion) const;
};

class ProgressMapAssetService {
public:
    const ProgressMapItem* LoadItem(LevelType type, ProgressMapItemState state) const;  // to be copied
    std::shared_ptr<Engine::Picture> LoadBossIcon(TargetType boss) const;
    std::shared_ptr<Engine::Picture> LoadBonusIcon(EnvironmentType environment) const;
};

class ShopAssetService {
public:
    std::shared_ptr<Engine::Picture> LoadIcon(const InventoryItem& item) const;
};

}  // namespace Tambrel
