#include "game/shooting/targets/generation/MinigunTargetsFactory.h"

#include "engine/scene/SceneObject.h"
#include "framework/RandomPicks.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/targets/MinigunTargetsMoveController.h"
#include "game/shooting/targets/generation/TargetTypesPoolFactory.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/levels/LevelAssets.h"
#include "services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

TargetsInfo MinigunTargetsFactory::CreateTargets() {
    constexpr float distance = 20;
    Transform& root = ServicesHub::Instance().LevelService().ActiveLevel()->GetAnchors().TargetsRoot();
    const std::vector<TargetType> pool = TargetTypesPoolFactory::Create(data.commonLevelData.environmentType);
    const auto count = static_cast<size_t>(data.minigunTargetsSpawn);
    const auto make = [this, &root, pool, count, row = std::vector<Ref<TargetDef>>()](size_t i) mutable -> TargetDef& {
        const TargetType type = RandomObject(pool);
        SceneObject& object = ServicesHub::Instance().AssetServices().Target().InstantiateTarget(type, &root);
        const Vector3& place = object.Pose().LocalPosition();
        object.Pose().SetLocalPosition({place.x, place.y, distance});
        auto& target = object.Add<TargetDef>();
        target.Initialize({.Index = static_cast<int>(i), .TargetType = type, .Health = 1});
        row.emplace_back(&target);
        if (row.size() == count) belt.SetTargets(TargetsInfo(row), data);
        return target;
    };
    return {count, make};
}

}  // namespace Tambrel
