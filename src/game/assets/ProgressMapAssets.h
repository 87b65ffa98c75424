/*
 * Declares where the progress map gets its item templates and its icons for bosses and bonus
 * levels.
 */
#pragma once
#include "services/assets/AssetServiceBase.h"
#include "services/inventory/InventoryItem.h"
#include "services/levels/LevelInfo.h"
#include "services/screens/ScreenType.h"

namespace Tambrel {

class ProgressMapItem;

class ProgressMapAssetService : public AssetServiceBase {
public:
    // `explicit` keeps a bare pool pointer from turning into a service unnoticed. By default there
    // is no pool.
    explicit ProgressMapAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    const ProgressMapItem* LoadItem(LevelType type, ProgressMapItemState state) const;  // to be copied
    std::shared_ptr<Engine::Picture> LoadBossIcon(TargetType boss) const;
    std::shared_ptr<Engine::Picture> LoadBonusIcon(EnvironmentType environment) const;
};

}  // namespace Tambrel
