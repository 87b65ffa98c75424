#include "services/ads/RewardSettingsFactory.h"

namespace Tambrel::RewardSettingsFactory {

namespace {
constexpr auto none = RewardedVideoShowingAdsState::None;
constexpr auto video = RewardedVideoShowingAdsState::Rewarded;
constexpr auto gift = RewardedVideoShowingAdsState::FreeReward;
}  // namespace

AbTestRvSettings CreateFixed(RewardedVideoShowingAdsState state) { return {{}, {state}, 1}; }
AbTestRvSettings CreateRewardTickets() { return {{}, {video}, 75}; }
AbTestRvSettings CreateRewardTicketsBonus() { return {{}, {video}, 5}; }  // times the level's own tickets
AbTestRvSettings CreateRewardStars() { return {{}, {video}, 0}; }
AbTestRvSettings CreateDailyReward() { return {{}, {gift}, 100}; }
AbTestRvSettings CreateFunFairDecor() { return {{}, {video}, 0}; }

AbTestRvSettings CreateSingleChest() {
    return {{gift, gift, gift, video, video, none}, {video, video, video, video, none}, 0};
}

AbTestRvSettings CreateMetaShop() {
    return {{none, none, none, none, none, video}, {none, none, none, none, video}, 0};
}

AbTestRvSettings CreatePowerMeter() {
    return {{none, none, video, none, none, none, video, none}, {none, none, none, none, video}, 1};
}

std::vector<int> ConvertToInt(const std::vector<RewardedVideoShowingAdsState>& states) {
    std::vector<int> numbers;
    for (const RewardedVideoShowingAdsState state : states) numbers.push_back(static_cast<int>(state));
    return numbers;
}

}  // namespace Tambrel::RewardSettingsFactory
