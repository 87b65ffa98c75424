#include "services/ads/RewardedVideoAbTestData.h"

#include "ads/CheckOfferStates.h"
#include "services/ads/AdPlacements.h"

// What each placement offers from level to level, unless the manifest says otherwise.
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

namespace Tambrel {

namespace {

using Videos = RewardedVideoAbTestData;

struct ScheduledPlacement {
    const char* placement;
    const char* manifestKey;
    Videos::Schedule Videos::*field;
    AbTestRvSettings (*create)();
    float mostReward = 100'000;
};

constexpr ScheduledPlacement scheduledPlacements[] = {
    {RewardedVideoPlacements::BossExtraTry, "bossExtraTryRewardSettings", &Videos::bossExtraTryRewardSettings,
     [] { return RewardSettingsFactory::CreateFixed(RewardedVideoShowingAdsState::Rewarded); }},
    {RewardedVideoPlacements::ResultTickets, "rewardTicketsRewardSetting", &Videos::rewardTicketsRewardSetting,
     &RewardSettingsFactory::CreateRewardTickets},
    {RewardedVideoPlacements::ResultTicketsBonus, "rewardTicketsBonusRewardSetting",
     &Videos::rewardTicketsBonusRewardSetting, &RewardSettingsFactory::CreateRewardTicketsBonus, 100},
    {RewardedVideoPlacements::ResultStars, "rewardStartRewardSetting", &Videos::rewardStartRewardSetting,
     &RewardSettingsFactory::CreateRewardStars},
    {RewardedVideoPlacements::SingleChest, "singleChestSettings", &Videos::singleChestSettings,
     &RewardSettingsFactory::CreateSingleChest},
    {RewardedVideoPlacements::MetaShop, "metaShopSettings", &Videos::metaShopSettings,
     &RewardSettingsFactory::CreateMetaShop},
    {RewardedVideoPlacements::DailyReward, "dailyRewardSettings", &Videos::dailyRewardSettings,
     &RewardSettingsFactory::CreateDailyReward},
    {RewardedVideoPlacements::PowerMeter, "powerMeterSettings", &Videos::powerMeterSettings,
     &RewardSettingsFactory::CreatePowerMeter},
    {RewardedVideoPlacements::FunFairDecor, "funFairDecorSettings", &Videos::funFairDecorSettings,
     &RewardSettingsFactory::CreateFunFairDecor},
};

// A larger reward would overflow the player's tickets.
void CheckSchedule(const AbTestRvSettings& schedule, float mostReward) {
    Ads::CheckOfferStates(schedule);
    if (schedule.RewardValue < 0 || schedule.RewardValue > mostReward)
        throw Engine::ArgumentError("The reward is outside its limits.");
}

}  // namespace

void RewardedVideoAbTestData::Describe(Engine::Describer<RewardedVideoAbTestData>& type) {
    type.Base<IAbTestRewardSettingsData>();
    for (const ScheduledPlacement& row : scheduledPlacements) {
        type.Property<AbTestRvSettings>(
            row.manifestKey, [field = row.field](const Videos& data) { return *(data.*field); },
            [row](Videos& data, const AbTestRvSettings& schedule) {
                CheckSchedule(schedule, row.mostReward);
                *(data.*row.field) = schedule;
            });
    }
}
ENGINE_REGISTER(RewardedVideoAbTestData);

RewardedVideoAbTestData::RewardedVideoAbTestData() {
    for (const ScheduledPlacement& row : scheduledPlacements) {
        this->*row.field = std::make_shared<AbTestRvSettings>(row.create());
    }
}

const std::vector<RvPlacementAbTestData>& RewardedVideoAbTestData::GetRewardsSettings() {
    if (rewardedVideoAbSettings.empty()) {
        for (const ScheduledPlacement& row : scheduledPlacements) {
            rewardedVideoAbSettings.push_back({row.placement, this->*row.field});
        }
    }
    return rewardedVideoAbSettings;
}

}  // namespace Tambrel
