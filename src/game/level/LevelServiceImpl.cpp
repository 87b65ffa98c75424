#include "game/level/LevelServiceImpl.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelController.h"
#include "services/SceneRoots.h"
#include "services/abtests/AbTestData.h"
#include "services/assets/IAssetServices.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/overrides/IUaService.h"
#include "services/player/IPlayerDataService.h"

using namespace Engine;

namespace Tambrel {

LevelServiceImpl::LevelServiceImpl(IPlayerDataService& player, IUaService& overrides, IAssetServices& assets)
    : player(player), overrides(overrides), assets(assets) {}

LevelController* LevelServiceImpl::ActiveLevel() const { return activeLevel.Get(); }

const Tambrel::LevelGroups& LevelServiceImpl::LevelGroups() {
    if (!levelGroups) levelGroups.emplace(AbTestData::Instance().levels);
    return *levelGroups;
}

LevelInfo LevelServiceImpl::InfoOf(int level) {
    const std::optional<LevelInfo> forced = overrides.Levels().GetUaLevelInfo();
    return forced ? *forced : LevelGroups().GetLevelInfo(level);
}
LevelInfo LevelServiceImpl::GetLevelInfo() { return InfoOf(player.CurrentLevel()); }
LevelInfo LevelServiceImpl::GetNextLevelInfo() { return InfoOf(player.CurrentLevel() + 1); }

void LevelServiceImpl::CreateLevel() {
    if (activeLevel) throw InvalidOperation("There is a level already.");
    const LevelInfo info = GetLevelInfo();
    const EnvironmentType place = info.LevelData()->CommonLevelData().environmentType;
    activeLevel = &assets.Level().InstantiateLevel(place, SceneRoots::Instance().Game.Get());
    try {
        activeLevel->Initialize(info);
    } catch (const std::exception& error) {  // half a level can't be played, and all its parts trust each other
        BlameTemplateOf(activeLevel->Owner(), "", std::string("The level can't be built. ") + error.what());
    }
}

void LevelServiceImpl::DisposeActiveLevel() {
    if (LevelController* level = activeLevel.Get()) {
        // The object goes at the end of the frame. By then the next level may be there, and only one may answer its
        // events. While its parts are switched off they still find their level.
        level->Owner().SetActive(false);
        level->Owner().Destroy();
    }
    activeLevel = nullptr;
}

}  // namespace Tambrel
