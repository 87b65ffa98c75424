#pragma once
#include "engine/resources/Asset.h"

namespace Tambrel {

class IShopService;
struct RouletteRewardInfo;

class RouletteData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<RouletteData>& type);
    using Rewards = std::vector<std::shared_ptr<RouletteRewardInfo>>;

    std::vector<Engine::Colour> alternationSegmentColors;  // again and again around the wheel
    float anglesLimitForSegment = 45;                      // degrees of one segment
    int additionalRoundsForSpin = 3;                       // turns before the wheel stops
    float rotateDuration = 3;                              // seconds
    Engine::Curve spinCurve;

    // Tickets in any order, with one item of each kind that the player doesn't have.
    Rewards GetRewardPack(IShopService& shop) const;
    int SegmentsCount() const;
    const std::shared_ptr<RouletteRewardInfo>& GetRandomSpinReward(const Rewards& rewards) const;

    Engine::Colour FindSegmentColor(int index) const;
    float AngleForSegment(int index) const;  // how far the wheel turns to stop in the middle of the segment
};

}  // namespace Tambrel
