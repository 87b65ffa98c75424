/*
 * Sets 12 targets along the level's correct shot curve and bends the plank, if there is one, to
 * run with them. The curve object serves for measuring: FindPlaces instantiates it, samples it and
 * destroys it. WindAlong works from the finished places, so it comes last.
 */
#include "game/meta/targets/generation/ShotCurveTargetsFactory.h"

#include "engine/meshes/Spline.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/PlayAssets.h"
#include "game/services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

// The plank lies straight. Here its blocks follow the targets, each as far below its own as before.
void ShotCurveTargetsFactory::WindAlong(const Transform& plank, const std::vector<Place>& places, float rowHeight) {
    // Stops at the shorter list: surplus blocks stay where they lie, and surplus targets get no
    // block.
    for (size_t i = 0; i < std::min(places.size(), plank.Children().size()); ++i) {
        Transform& block = *plank.Children()[i];
        // A block at height 1.5 with the row at 2 gives -0.5, so it ends up half a unit below its
        // target.
        const Vector3 lower = Direction::Up * (block.Position().y - rowHeight);
        block.SetPositionAndRotation(places[i].position + lower, places[i].rotation);
    }
}

std::vector<SequenceTargetsFactoryBase::Place> ShotCurveTargetsFactory::FindPlaces(LevelController& level) const {
    constexpr float cannonSafeDistance = 10;
    constexpr int targetsCount = 12, finishTargetsCount = 3;
    LevelAnchors& anchors = level.GetAnchors();
    // A negative index becomes a huge size_t, so at() throws for it as for one past the end.
    const std::string path = data.ShotCurvePaths().at(static_cast<size_t>(data.ShotCurveCorrectIndex()));
    Spline& curve =
        ServicesHub::Instance().AssetServices().Level().InstantiateShotCurve(path, &anchors.StartCannonPhysicsRoot());

    // The curve runs at the height of the muzzle, and the targets stand with their feet lower.
    const Vector3 below =
        Direction::Up * (anchors.TargetsRoot().Position().y - anchors.StartCannonPhysicsRoot().Position().y);
    std::vector<Place> places;
    for (int i = 0; i < targetsCount; ++i) {
        // Runs from 0 to 1 with both ends included: a curve 65 long gets targets at 10, 15, 20 and
        // so on up to 65.
        const float share = static_cast<float>(i) / (targetsCount - 1);
        const float distance = glm::mix(cannonSafeDistance, curve.Length(), share);
        const float t = curve.ParameterAt(distance);
        const bool isLast = i + 1 == targetsCount;
        // Targets 9, 10 and 11 are finish targets. The last one takes its rotation from the root
        // instead of the curve.
        places.push_back({.position = curve.PointAt(t) + below,
                          .rotation = isLast ? anchors.TargetsRoot().Rotation() : curve.RotationAt(t),
                          .distanceFromStart = distance,
                          .isFinish = i >= targetsCount - finishTargetsCount});
    }
    curve.Owner().DestroyNow();
    if (const Transform* plank = anchors.Plank()) WindAlong(*plank, places, anchors.TargetsRoot().Position().y);
    return places;
}

}  // namespace Tambrel
