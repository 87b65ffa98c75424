/*
 * Plans one target for each anchor of the level, in the anchors' order, and lets a subclass decide
 * which of them finish the row.
 */
#include "game/meta/targets/generation/AnchorsTargetsFactory.h"

#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"

using namespace Engine;

namespace Tambrel {

std::vector<SequenceTargetsFactoryBase::Place> AnchorsTargetsFactory::FindPlaces(LevelController& level) const {
    std::vector<Place> places;
    for (const Ref<Transform>& anchor : level.GetAnchors().TargetsAnchors()) {
        places.push_back({.position = anchor->Position(), .rotation = anchor->Rotation()});
    }
    // A second pass, because IsFinishTarget needs the final count.
    for (size_t i = 0; i < places.size(); ++i) places[i].isFinish = IsFinishTarget(i, places.size());
    return places;
}

std::vector<TargetGenerationResult> AnchorsTargetsFactory::GenerateTargets(const std::vector<TargetType>& pool,
                                                                           size_t count) const {
    std::vector<TargetGenerationResult> targets;
    for (size_t i = 0; i < count; ++i) {
        // Goes round the pool: 3 types and 5 places give types 0, 1, 2, 0, 1. The pool must not be
        // empty when count is above 0.
        targets.push_back(TargetGenerationResult::CreateWithTargetType(pool[i % pool.size()]));
    }
    return targets;
}

}  // namespace Tambrel
