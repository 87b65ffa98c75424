#include "game/meta/targets/WeightedChoice.h"

#include <numeric>

namespace Tambrel {

int GetChoiceIndexWithWeights(std::span<const float> weights, Engine::Random& random) {
    const float total = std::accumulate(weights.begin(), weights.end(), 0.0f);
    float left = random.Float(0, total);
    int chosen = -1;
    for (size_t i = 0; i < weights.size(); ++i) {
        if (weights[i] <= 0) continue;
        chosen = static_cast<int>(i);  // the last one also takes what rounding leaves over
        left -= weights[i];
        if (left <= 0) break;
    }
    return chosen;
}

}  // namespace Tambrel
