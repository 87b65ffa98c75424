#include "game/shooting/targets/generation/TargetRowPlan.h"

#include "engine/core/Errors.h"
#include "framework/RandomPicks.h"
#include "game/shooting/targets/ProbabilityCalculator.h"
#include "services/data/TargetsData.h"

#include <algorithm>
#include <span>

using namespace Engine;

namespace Tambrel {

TargetRowPlan::TargetRowPlan(const std::vector<TargetType>& pool, size_t count,
                             const TargetsGenerationWeightsTable& weights, Random& random)
    : random(random) {
    if (pool.empty()) throw ArgumentOutOfRange("pool");
    // The last of the pool, which the player got last, doesn't begin a row.
    types.push_back(RandomObject(std::span(pool).first(std::max<size_t>(pool.size() - 1, 1)), random));
    FrameworkRandomImpl weightsRandom(random);
    while (types.size() < count) {
        const int next = ProbabilityCalculator::GetChoiceIndexWithWeights(weightsRandom,
                                                                          weights.GetWeightsAfter(types.back(), pool));
        types.push_back(next < 0 ? types.back() : pool[static_cast<size_t>(next)]);
    }
}

void TargetRowPlan::PlaceKeyBoxAtEnd() { types.back() = TargetType::Surprise_KeyBox; }

void TargetRowPlan::PlaceKey(size_t index, const std::vector<TargetType>& before) {
    index = std::min(index, types.size() - 1);
    types[index] = TargetType::Surprise_Key;
    if (index > 0 && !before.empty()) {
        types[index - 1] = RandomObject(before, random);
    }
}

void TargetRowPlan::Show(TargetType newTarget) {
    if (std::ranges::find(types, newTarget) != types.end()) return;
    std::vector<TargetType*> places;
    for (TargetType& type : std::span(types).first(types.size() - 1)) {
        if (!IsKey(type)) places.push_back(&type);
    }
    if (!places.empty()) *RandomObject(places, random) = newTarget;
}

float TargetRowPlan::HealthOf(TargetType type) const {
    if (IsKey(type)) return 0;
    return 1 / static_cast<float>(types.size() - static_cast<size_t>(std::ranges::count_if(types, &IsKey)));
}

}  // namespace Tambrel
