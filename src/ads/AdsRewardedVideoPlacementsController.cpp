/*
 * Looks up a placement's schedule and picks the entry for the player's level.
 */
#include "ads/AdsRewardedVideoPlacementsController.h"

namespace Ads {

bool AdsRewardedVideoPlacementsController::IsValidPlacement(const std::string& placement) const {
    if (!remoteRewardsSettings.contains(placement)) throw Engine::Error("Placement " + placement + " is not valid");
    return true;
}

Tambrel::RewardedVideoPlacementSettings AdsRewardedVideoPlacementsController::GetPlacementSettings(
    const std::string& placement, int level) const {
    IsValidPlacement(placement);
    if (level < 1) throw Engine::Error("Not valid level for " + placement);

    const auto& [main, loop, reward] = *remoteRewardsSettings.at(placement);
    const auto levelsBefore = static_cast<size_t>(level - 1);
    // The main list is used up first, then the loop repeats. With 3 main and 2 loop entries, level
    // 3 takes main[2], levels 4 and 5 take loop[0] and loop[1], and level 6 takes loop[0] again.
    if (levelsBefore < main.size()) return {main[levelsBefore], reward};
    if (loop.empty()) return {Tambrel::RewardedVideoShowingAdsState::None, reward};
    return {loop[(levelsBefore - main.size()) % loop.size()], reward};
}

}  // namespace Ads
