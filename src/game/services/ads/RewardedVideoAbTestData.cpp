/*
 * Keeps a schedule of rewarded videos for each placement, with defaults made in code that a
 * manifest can replace. One table drives everything: the constructor makes the defaults from it,
 * Describe offers its keys to the engine, and GetRewardsSettings lists its placements. A new
 * placement therefore needs a row here and a field in the class.
 */
#include "game/services/ads/RewardedVideoAbTestData.h"

#include "game/services/ads/RewardSettingsFactory.h"
#include "game/services/ads/RewardedVideoPlacements.h"

#include <algorithm>

namespace Tambrel {

namespace {

using Videos = RewardedVideoAbTestData;

// One row joins a placement to its manifest key, its field and the function that makes its
// default. The field is a pointer to a member, so the same row serves any object of the class.
struct ScheduledPlacement {
    const char* placement;
    const char* manifestKey;
    Videos::Schedule Videos::*field;
    AbTestRvSettings (*create)();
    // Applies to the rows that give no limit of their own. A manifest reward of 150 passes for
    // ResultTickets, but throws for ResultTicketsBonus, whose limit is 100.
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

// With an unknown state a screen would offer no way on, and a larger reward would overflow the player's tickets.
void CheckSchedule(const AbTestRvSettings& schedule, float mostReward) {
    const auto isKnown = [](RewardedVideoShowingAdsState state) {
        return std::ranges::count(Engine::ValuesOf<RewardedVideoShowingAdsState>(), state) > 0;
    };
    // Both lists are checked, and one unknown state in either rejects the whole schedule. An empty
    // list passes.
    if (!std::ranges::all_of(schedule.RewardedMain, isKnown) || !std::ranges::all_of(schedule.RewardedLoop, isKnown))
        throw Engine::ArgumentError("There is no such way to offer a reward.");
    // Both ends are allowed: 0 and mostReward itself pass.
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
                // Checked before anything is written, so a rejected schedule leaves the old one
                // whole. The new one is then copied into the existing object, and whoever holds
                // its pointer sees the change.
                CheckSchedule(schedule, row.mostReward);
                *(data.*row.field) = schedule;
            });
    }
}
ENGINE_REGISTER(RewardedVideoAbTestData);

// Each field must point to a schedule from the start, because the property functions in Describe
// dereference it without a check.
RewardedVideoAbTestData::RewardedVideoAbTestData() {
    for (const ScheduledPlacement& row : scheduledPlacements) {
        this->*row.field = std::make_shared<AbTestRvSettings>(row.create());
    }
}

// Builds the list on the first call, in the order of the table, and returns the same one later. It
// hands over pointers, so a manifest read afterwards still reaches the schedules listed.
const std::vector<RvPlacementAbTestData>& RewardedVideoAbTestData::GetRewardsSettings() {
    if (rewardedVideoAbSettings.empty()) {
        for (const ScheduledPlacement& row : scheduledPlacements) {
            rewardedVideoAbSettings.push_back({row.placement, this->*row.field});
        }
    }
    return rewardedVideoAbSettings;
}

}  // namespace Tambrel
