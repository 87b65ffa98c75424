#pragma once
#include "game/meta/targets/generation/SequenceTargetsFactoryBase.h"

namespace Tambrel {

// Targets at the level's own places, each of another kind. They break at the first touch.
class AnchorsTargetsFactory : public SequenceTargetsFactoryBase {
protected:
    virtual bool IsFinishTarget(size_t index, size_t count) const = 0;

private:
    std::vector<Place> FindPlaces(LevelController& level) const override;
    std::vector<TargetGenerationResult> GenerateTargets(const std::vector<TargetType>& pool,
                                                        size_t count) const override;
};

}  // namespace Tambrel
