#include "game/shooting/targets/generation/TargetRows.h"

#include "engine/meshes/Spline.h"
#include "engine/scene/SceneObject.h"
#include "framework/RandomPicks.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/targets/MinigunTargetsMoveController.h"
#include "game/shooting/targets/generation/TargetTypesPoolFactory.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelAssets.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/levels/ILevelService.h"

using namespace Engine;

namespace Tambrel {

int StraightLineTargetsFactory::GetTargetsCount() const {
    return static_cast<int>(data.targets.size() + data.finishTargets.size());
}

Vector3 StraightLineTargetsFactory::GetTargetPosition(int index) const {
    const float step = DataHub::ShootingGallery().distanceBetweenTargets;
    return Anchors().TargetsRoot().PointToWorld({0, 0, step * static_cast<float>(index + 1)});
}

void StraightLineTargetsFactory::PlaceTarget(Transform& targetTransform, int index) const {
    targetTransform.SetPositionAndRotation(GetTargetPosition(index), Anchors().TargetsRoot().Rotation());
}

bool StraightLineTargetsFactory::IsFinishTarget(int index) const { return index >= std::ssize(data.targets); }

std::optional<Colour> StraightLineTargetsFactory::GetLevelColor(int index) const {
    const auto i = static_cast<size_t>(index);
    return (IsFinishTarget(index) ? data.finishTargets[i - data.targets.size()] : data.targets[i]).levelColor;
}

float StraightLineTargetsFactory::GetTargetDistanceFromStart(int index) const {
    return glm::distance(Anchors().StartCannonPhysicsRoot().Position(), GetTargetPosition(index));
}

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

int AnchorsTargetsFactory::GetTargetsCount() const { return static_cast<int>(Anchors().TargetsAnchors().size()); }

void AnchorsTargetsFactory::PlaceTarget(Transform& targetTransform, int index) const {
    const Transform& anchor = *Anchors().TargetsAnchors()[static_cast<size_t>(index)];
    targetTransform.SetPositionAndRotation(anchor.Position(), anchor.Rotation());
}

std::vector<TargetGenerationResult> AnchorsTargetsFactory::GenerateTargets(const std::vector<TargetType>& pool,
                                                                           size_t count) const {
    std::vector<TargetGenerationResult> targets;
    for (size_t i = 0; i < count; ++i) {
        targets.push_back(TargetGenerationResult::CreateWithTargetType(pool[i % pool.size()]));
    }
    return targets;
}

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
