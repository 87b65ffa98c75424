/*
 * Lines up the level's targets at equal steps along the root's z axis, the ordinary ones first and
 * the finish targets behind them.
 */
#include "game/meta/targets/generation/StraightLineTargetsFactory.h"

#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/ShootingGalleryData.h"
#include "game/services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

std::vector<SequenceTargetsFactoryBase::Place> StraightLineTargetsFactory::FindPlaces(LevelController& level) const {
    const Transform& root = level.GetAnchors().TargetsRoot();
    const Vector3 start = level.GetAnchors().StartCannonPhysicsRoot().Position();
    const float step = DataHub::ShootingGallery().distanceBetweenTargets;
    std::vector<Place> places;
    const auto add = [&](const TargetInfo& info, bool isFinish) {
        // The places so far set the depth: with a step of 4 the targets stand at 4, 8 and 12, and
        // the finish targets count on from there.
        const Vector3 position = root.PointToWorld({0, 0, step * static_cast<float>(places.size() + 1)});
        // The distance is taken from the cannon, not from the root.
        places.push_back({position, root.Rotation(), glm::distance(start, position), isFinish, info.levelColor});
    };
    for (const TargetInfo& info : data.targets) add(info, false);
    for (const TargetInfo& info : data.finishTargets) add(info, true);
    return places;
}

}  // namespace Tambrel
