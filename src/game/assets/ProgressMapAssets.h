#pragma once
#include "services/assets/AssetServiceBase.h"
#include "services/inventory/TargetType.h"
#include "services/levels/EnvironmentType.h"
#include "services/levels/LevelType.h"
#include "services/screens/ProgressMapItemState.h"

namespace Tambrel {

class ProgressMapItem;

class ProgressMapAssetService : public AssetServiceBase {
public:
    explicit ProgressMapAssetService(TemplatePool* pool = nullptr) : AssetServiceBase(pool) {}

    const ProgressMapItem* LoadItem(LevelType type, ProgressMapItemState state) const;  // to be copied
    std::shared_ptr<Engine::Picture> LoadBossIcon(TargetType boss) const;
    std::shared_ptr<Engine::Picture> LoadBonusIcon(EnvironmentType environment) const;
};

}  // namespace Tambrel
