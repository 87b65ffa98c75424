#include "game/shooting/targets/generation/StraightLineTargetsFactory.h"

#include "game/level/LevelAnchors.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelDataInterfaces.h"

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

}  // namespace Tambrel
