#include "game/shooting/targets/generation/BossModeTargetsFactory.h"

#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

TargetsInfo BossModeTargetsFactory::CreateTargets() {
    const TargetType type = data.GetBossTargetType();
    SceneObject& boss =
        ServicesHub::Instance().AssetServices().Target().InstantiateTarget(type, &anchors.TargetsRoot());
    boss.Pose().SetLocalPosition({0, 0, DataHub::ShootingGallery().bossTargetDistance});
    auto& target = boss.Add<TargetDef>();
    target.Initialize(
        {.TargetType = type,
         .Health = data.GetBossHealth(),
         .IsFinish = true,
         .DistanceFromStart = glm::distance(anchors.StartCannonPhysicsRoot().Position(), boss.Pose().Position())});
    return TargetsInfo({&target});
}

}  // namespace Tambrel
