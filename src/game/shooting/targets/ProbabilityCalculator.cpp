#include "game/shooting/targets/ProbabilityCalculator.h"

#include "engine/core/Errors.h"

using namespace Engine;

namespace Tambrel::ProbabilityCalculator {

IRandom& DefaultRandom() {
    static EngineRandomImpl random;
    return random;
}

int GetChoiceIndexWithWeights(const IWeightProvider& weights, IRandom& random) {
    const int count = weights.Count();
    if (count == 0) throw ArgumentError("Length is zero", "weights");
    if (count == 1) return 0;

    float total = 0;
    for (int i = 0; i < count; ++i) total += weights.GetWeightAtIdx(i);
    const float drawn = random.NextFloat(total);
    float low = 0;
    for (int i = 0; i < count; ++i) {
        const float high = low + weights.GetWeightAtIdx(i);
        if (low < drawn && drawn <= high) return i;
        low = high;
    }
    return -1;
}

int GetChoiceIndexWithWeights(IRandom& random, std::span<const float> weights) {
    return GetChoiceIndexWithWeights(FloatArrayWeightProvider(weights), random);
}

int GetChoiceIndexWithWeights(std::span<const int> weights, IRandom& random) {
    return GetChoiceIndexWithWeights(IntListWeightProvider(weights), random);
}

}  // namespace Tambrel::ProbabilityCalculator
