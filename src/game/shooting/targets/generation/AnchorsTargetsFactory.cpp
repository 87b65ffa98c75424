#include "game/shooting/targets/generation/AnchorsTargetsFactory.h"

#include "game/level/LevelAnchors.h"

using namespace Engine;

namespace Tambrel {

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

}  // namespace Tambrel
