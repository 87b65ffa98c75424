#pragma once
#include "attractions/prizes/RouletteWheelData.h"

namespace Tambrel {

class IShopService;
struct RouletteRewardInfo;

// The game's own; the kit's is in kit_templates/roulette/.
class RouletteData final : public Kit::RouletteWheelData {
public:
    static void Describe(Engine::Describer<RouletteData>& type);
    using Rewards = std::vector<std::shared_ptr<RouletteRewardInfo>>;

    // Tickets in any order, with one item of each kind that the player doesn't have.
    Rewards GetRewardPack(IShopService& shop) const;
    // Each by its weight, and the first, a cannon while one is left, with one chance more.
    const std::shared_ptr<RouletteRewardInfo>& GetRandomSpinReward(const Rewards& rewards) const;
};

}  // namespace Tambrel
