#include "kit_templates/roulette/RouletteData.h"

namespace Kit {

ENGINE_REGISTER(RouletteData);

std::shared_ptr<RouletteReward> RouletteData::GetRandomSpinReward(const RouletteRewardList& rewards) const {
    std::vector<int> weights;
    for (const auto& reward : rewards) weights.push_back(reward ? reward->weight : 0);
    return rewards[DrawByWeight(weights)];
}

}  // namespace Kit
