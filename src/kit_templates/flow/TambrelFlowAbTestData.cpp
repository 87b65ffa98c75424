#include "kit_templates/flow/TambrelFlowAbTestData.h"

#include "ads/CheckOfferStates.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {
namespace {

using FlowPreset = TambrelFlowAbTestPlacementsPreset;
constexpr auto noOffer = RewardedVideoShowingAdsState::None, forVideo = RewardedVideoShowingAdsState::Rewarded,
               forFree = RewardedVideoShowingAdsState::FreeReward;

RvPlacementAbTestData Scheduled(const std::string& placement, AbTestRvSettings schedule) {
    return {placement, std::make_shared<AbTestRvSettings>(std::move(schedule))};
}

}  // namespace

const RvPlacementAbTestData FlowPreset::BuilderDecorAbTestData =
    Scheduled(RewardedVideoPlacements::BuilderDecor, {{forVideo}, {forVideo}, 0});
const RvPlacementAbTestData FlowPreset::SingleChestAbTestData = Scheduled(
    RewardedVideoPlacements::SingleChest,
    {{forFree, forFree, forFree, forVideo, forVideo, noOffer}, {forVideo, forVideo, forVideo, forVideo, noOffer}, 0});
const RvPlacementAbTestData FlowPreset::ResultStarsAbTestData =
    Scheduled(RewardedVideoPlacements::ResultStars, {{}, {forVideo}, 0});
const RvPlacementAbTestData FlowPreset::ResultCoinsAbTestData =
    Scheduled(RewardedVideoPlacements::ResultCoins, {{}, {forVideo}, 3});
const RvPlacementAbTestData FlowPreset::PowerMeterAbTestData = Scheduled(
    RewardedVideoPlacements::PowerMeter, {{noOffer, noOffer, forVideo, noOffer, noOffer, noOffer, forVideo, noOffer},
                                          {noOffer, noOffer, noOffer, noOffer, forVideo},
                                          1});
const RvPlacementAbTestData FlowPreset::ThreeItemShopAbTestData = Scheduled(
    RewardedVideoPlacements::ThreeItemShop,
    {{noOffer, noOffer, noOffer, noOffer, noOffer, forVideo}, {noOffer, noOffer, noOffer, noOffer, forVideo}, 5});

struct TambrelFlowAbTestData::ManifestEntry {
    static void Describe(Describer<ManifestEntry>& type) { ENGINE_FIELDS(ManifestEntry, PlacementName, RvSettings); }

    std::string PlacementName;
    AbTestRvSettings RvSettings;
};

void TambrelFlowAbTestData::Describe(Describer<TambrelFlowAbTestData>& type) {
    type.Base<IAbTestRewardSettingsData>();
    type.Property<std::vector<ManifestEntry>>("tambrelFlowRewardSettings", &TambrelFlowAbTestData::ManifestEntries,
                                              &TambrelFlowAbTestData::TakeManifestEntries);
}
ENGINE_REGISTER(TambrelFlowAbTestData);

TambrelFlowAbTestData::TambrelFlowAbTestData() {
    for (const auto* preset : {&FlowPreset::BuilderDecorAbTestData, &FlowPreset::SingleChestAbTestData,
                               &FlowPreset::ResultStarsAbTestData, &FlowPreset::ResultCoinsAbTestData,
                               &FlowPreset::PowerMeterAbTestData, &FlowPreset::ThreeItemShopAbTestData}) {
        SetSchedule(preset->PlacementName, *preset->RvSettings);
    }
}

std::vector<TambrelFlowAbTestData::ManifestEntry> TambrelFlowAbTestData::ManifestEntries() const {
    std::vector<ManifestEntry> entries;
    for (const auto& [placement, schedule] : tambrelFlowRewardSettings) entries.push_back({placement, *schedule});
    return entries;
}

// Placements that the manifest doesn't name keep their schedules: the flow can't do without any of them.
void TambrelFlowAbTestData::TakeManifestEntries(const std::vector<ManifestEntry>& entries) {
    for (const ManifestEntry& entry : entries) Ads::CheckOfferStates(entry.RvSettings);
    for (const ManifestEntry& entry : entries) SetSchedule(entry.PlacementName, entry.RvSettings);
}

void TambrelFlowAbTestData::SetSchedule(const std::string& placement, const AbTestRvSettings& schedule) {
    const auto known = std::ranges::find(tambrelFlowRewardSettings, placement, &RvPlacementAbTestData::PlacementName);
    if (known == tambrelFlowRewardSettings.end()) tambrelFlowRewardSettings.push_back(Scheduled(placement, schedule));
    else *known->RvSettings = schedule;
}

}  // namespace Kit
