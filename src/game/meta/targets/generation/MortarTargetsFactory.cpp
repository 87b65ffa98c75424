/*
 * Turns the level's anchors into a row in their own order, with the last place as the finish, and
 * deals out the pool's types in turn.
 */
#include "game/meta/targets/generation/MortarTargetsFactory.h"

#include "game/flow/levels/LevelAnchors.h"
#include "game/flow/levels/LevelController.h"

using namespace Engine;

namespace Tambrel {

std::vector<SequenceTargetsFactoryBase::Place> MortarTargetsFactory::FindPlaces(LevelController& level) const {
    std::vector<Place> places;
    for (const Ref<Transform>& anchor : level.GetAnchors().TargetsAnchors()) {
        places.push_back({.position = anchor->Position(), .rotation = anchor->Rotation()});
    }
    // Without anchors the row stays empty, and back() on an empty vector is undefined.
    if (!places.empty()) places.back().isFinish = true;
    return places;
}

std::vector<SequenceTargetsFactoryBase::TargetGenerationResult> MortarTargetsFactory::GenerateTargets(
    const std::vector<TargetType>& pool, size_t count) const {
    std::vector<TargetGenerationResult> targets;
    // With 2 types the third target gets type 0 again; the pool must hold at least one.
    for (size_t i = 0; i < count; ++i) targets.push_back({pool[i % pool.size()], 0});
    return targets;
}

}  // namespace Tambrel
