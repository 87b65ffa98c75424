#pragma once
#include "ads/AdTypes.h"

#include <map>

namespace Ads {

// Says what a placement offers at a level: a reward for a video, the same for nothing, or nothing at all.
class AdsRewardedVideoPlacementsController {
public:
    using Schedules = std::map<std::string, std::shared_ptr<Tambrel::AbTestRvSettings>>;  // by placement

    explicit AdsRewardedVideoPlacementsController(Schedules schedules) : remoteRewardsSettings(std::move(schedules)) {}
    static Tambrel::AbTestRvSettings DefaultRewardSettings() { return {}; }

    // An error for a placement without a schedule, and for a level below 1.
    Tambrel::RewardedVideoPlacementSettings GetPlacementSettings(const std::string& placement, int level) const;
    bool IsValidPlacement(const std::string& placement) const;  // true, or that error

private:
    Schedules remoteRewardsSettings;
};

}  // namespace Ads
