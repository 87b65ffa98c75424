#include "game/shooting/targets/generation/ShotCurveTargetsFactory.h"

#include "engine/meshes/Spline.h"
#include "engine/scene/SceneObject.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

void ShotCurveTargetsFactory::PrepareCreating() {
    const std::string path = data.ShotCurvePaths().at(static_cast<size_t>(data.ShotCurveCorrectIndex()));
    Transform& muzzle = Anchors().StartCannonPhysicsRoot();
    shotCurve = &ServicesHub::Instance().AssetServices().Level().InstantiateShotCurve(path, &muzzle);
    if (const Transform* plank = Anchors().Plank()) WindAlong(*plank);
}

void ShotCurveTargetsFactory::DisposeCreating() { shotCurve->Owner().Destroy(); }

float ShotCurveTargetsFactory::GetTargetDistanceFromStart(int index) const {
    return glm::mix(CannonSafeDistance, shotCurve->Length(), static_cast<float>(index) / (TargetsCount - 1));
}

void ShotCurveTargetsFactory::PlaceTarget(Transform& targetTransform, int index) const {
    const Transform& root = Anchors().TargetsRoot();
    // The curve runs at the height of the muzzle, and the targets stand with their feet lower.
    const Vector3 below = Direction::Up * (root.Position().y - Anchors().StartCannonPhysicsRoot().Position().y);
    const float t = shotCurve->ParameterAt(GetTargetDistanceFromStart(index));
    const bool isLast = index + 1 == TargetsCount;
    targetTransform.SetPositionAndRotation(shotCurve->PointAt(t) + below,
                                           isLast ? root.Rotation() : shotCurve->RotationAt(t));
}

// The plank lies straight. Here its blocks follow the targets, each as far below its own as before.
void ShotCurveTargetsFactory::WindAlong(const Transform& plank) const {
    const float rowHeight = Anchors().TargetsRoot().Position().y;
    for (int i = 0; i < TargetsCount && i < std::ssize(plank.Children()); ++i) {
        Transform& block = *plank.Children()[static_cast<size_t>(i)];
        const Vector3 lower = Direction::Up * (block.Position().y - rowHeight);
        PlaceTarget(block, i);
        block.SetPosition(block.Position() + lower);
    }
}

}  // namespace Tambrel
