#pragma once
#include "game/shooting/targets/generation/SequenceTargetsFactoryBase.h"

namespace Tambrel {

// Targets at the level's own places, each of another kind. They break at the first touch.
class AnchorsTargetsFactory : public SequenceTargetsFactoryBase {
protected:
    int GetTargetsCount() const override;
    void PlaceTarget(Engine::Transform& targetTransform, int index) const override;
    std::vector<TargetGenerationResult> GenerateTargets(const std::vector<TargetType>& pool,
                                                        size_t count) const override;
};

}  // namespace Tambrel
