#pragma once
#include "framework/contracts/Advertising.h"

namespace Tambrel {

// The schedules of the game's rewarded videos. The manifest knows them by these names.
class RewardedVideoAbTestData final : public IAbTestRewardSettingsData {
public:
    using Schedule = std::shared_ptr<AbTestRvSettings>;  // shared with the advertising manager

    static void Describe(Engine::Describer<RewardedVideoAbTestData>& type);
    RewardedVideoAbTestData();

    // Made once, of the objects that the fields hold then.
    const std::vector<RvPlacementAbTestData>& GetRewardsSettings() override;

    Schedule bossExtraTryRewardSettings;
    Schedule rewardTicketsRewardSetting;
    Schedule rewardTicketsBonusRewardSetting;
    Schedule rewardStartRewardSetting;  // for stars
    Schedule singleChestSettings;
    Schedule metaShopSettings;
    Schedule dailyRewardSettings;
    Schedule powerMeterSettings;
    Schedule funFairDecorSettings;

private:
    std::vector<RvPlacementAbTestData> rewardedVideoAbSettings;
};

}  // namespace Tambrel
