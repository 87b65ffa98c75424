/*
 * Sets up a single boss as the whole row: it is instantiated under the targets' root, moved to the
 * configured distance and initialized as the finish target with the level's health.
 */
#include "game/meta/targets/generation/BossModeTargetsFactory.h"

#include "engine/scene/SceneObject.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"
#include "game/services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

TargetsInfo BossModeTargetsFactory::CreateTargets() {
    const TargetType type = data.GetBossTargetType();
    SceneObject& boss =
        ServicesHub::Instance().AssetServices().Target().InstantiateTarget(type, &anchors.TargetsRoot());
    // Local to the targets' root, straight along its z axis. This must come before Initialize,
    // because DistanceFromStart is measured from the boss's world position.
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
