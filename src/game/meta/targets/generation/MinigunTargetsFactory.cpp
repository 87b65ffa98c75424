/*
 * Fills a minigun level with randomly picked targets and hands the finished row to the belt as
 * well as to the caller. The types come from the pool for the level's environment, the number of
 * targets from the level data.
 */
#include "game/meta/targets/generation/MinigunTargetsFactory.h"

#include "engine/scene/SceneObject.h"
#include "framework/RandomPicks.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/meta/targets/MinigunTargetsMoveController.h"
#include "game/meta/targets/generation/TargetTypesPoolFactory.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/levels/LevelAssets.h"
#include "game/services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

TargetsInfo MinigunTargetsFactory::CreateTargets() {
    constexpr float distance = 20;
    ServicesHub& hub = ServicesHub::Instance();
    Transform& root = hub.LevelService().ActiveLevel()->GetAnchors().TargetsRoot();
    const std::vector<TargetType> pool = TargetTypesPoolFactory::Create(data.commonLevelData.environmentType);

    std::vector<Ref<TargetDef>> row;
    for (int i = 0; i < data.minigunTargetsSpawn; ++i) {
        // Drawn anew for each target, so a type can come up several times.
        const TargetType type = RandomObject(pool);
        SceneObject& target = hub.AssetServices().Target().InstantiateTarget(type, &root);
        // Keeps the x and y that the target came with and replaces the depth, so they all start at
        // 20 and aren't spread out here.
        const Vector3& place = target.Pose().LocalPosition();
        target.Pose().SetLocalPosition({place.x, place.y, distance});
        row.emplace_back(&target.Add<TargetDef>())->Initialize({.Index = i, .TargetType = type, .Health = 1});
    }
    const TargetsInfo targets(std::move(row));
    // Comes after the loop, so the belt gets targets that are already initialized.
    belt.SetTargets(targets, data);
    return targets;
}

}  // namespace Tambrel
