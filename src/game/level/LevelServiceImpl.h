#pragma once
#include "engine/core/Ref.h"
#include "services/levels/ILevelService.h"

#include <optional>

namespace Tambrel {

class IAssetServices;
class IPlayerDataService;
class IUaService;

class LevelServiceImpl final : public ILevelService {
public:
    LevelServiceImpl(IPlayerDataService& player, IUaService& overrides, IAssetServices& assets);

    LevelController* ActiveLevel() const override;
    const Tambrel::LevelGroups& LevelGroups() override;
    LevelInfo GetLevelInfo() override;
    LevelInfo GetNextLevelInfo() override;
    void CreateLevel() override;
    void DisposeActiveLevel() override;

private:
    LevelInfo InfoOf(int level);

    IPlayerDataService& player;
    IUaService& overrides;
    IAssetServices& assets;
    std::optional<Tambrel::LevelGroups> levelGroups;  // from the first question on, when the A/B values are there
    Engine::Ref<LevelController> activeLevel;
};

}  // namespace Tambrel
