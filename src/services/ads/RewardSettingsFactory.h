#pragma once
#include "framework/contracts/Advertising.h"

// What each placement offers from level to level, unless the manifest says otherwise.
namespace Tambrel::RewardSettingsFactory {

AbTestRvSettings CreateFixed(RewardedVideoShowingAdsState state);  // the same in every level
AbTestRvSettings CreateRewardTickets();
AbTestRvSettings CreateRewardTicketsBonus();
AbTestRvSettings CreateRewardStars();
AbTestRvSettings CreateSingleChest();
AbTestRvSettings CreateMetaShop();
AbTestRvSettings CreateDailyReward();
AbTestRvSettings CreatePowerMeter();
AbTestRvSettings CreateFunFairDecor();

std::vector<int> ConvertToInt(const std::vector<RewardedVideoShowingAdsState>& states);

}  // namespace Tambrel::RewardSettingsFactory
