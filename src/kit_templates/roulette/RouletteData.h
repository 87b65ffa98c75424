#pragma once
#include "attractions/prizes/RouletteWheelData.h"
#include "kit_templates/roulette/RouletteReward.h"

namespace Kit {

// The kit's; the game's own is in services/data/.
// How the kit's wheel looks and turns, and where it stops.
class RouletteData final : public RouletteWheelData {
public:
    static void Describe(Engine::Describer<RouletteData>& type) { type.Base<RouletteWheelData>(); }

    // Each wins by its share of the weights. An error when none has any.
    std::shared_ptr<RouletteReward> GetRandomSpinReward(const RouletteRewardList& rewards) const;
};

}  // namespace Kit
