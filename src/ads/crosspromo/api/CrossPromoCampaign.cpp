/*
 * Finds the name of the campaign and keeps it in the preferences. A kept name is returned without
 * waiting; otherwise the attribution service is polled, first for its device id and then for its
 * record, and the record's campaign is saved before it is returned.
 */
#include "ads/crosspromo/api/CrossPromoCampaign.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "analytics/attribution/XqAdjustManager.h"
#include "engine/core/Text.h"
#include "engine/loop/Time.h"
#include "engine/tasks/Waiting.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using Analytics::XqAdjustManager;

namespace CrossPromo {

namespace {

constexpr const char* campaignKey = "campaign";
constexpr float attributionHeadStartSeconds = 5, attributionPatienceSeconds = 10, attributionLookSeconds = 0.25f;

void LogCampaign(std::string_view message) { CrossPromoDebug::Log(CrossPromoDebug::Tags::ApiClient, message); }

void LogAttribution(const Analytics::AdjustAttribution& record) {
    LogCampaign("Adjust campaign name: " + record.campaign);
    LogCampaign("Adjust ad group: " + record.adgroup);
    LogCampaign("Adjust ad id: " + record.adid);
    LogCampaign("Adjust tracker name: " + record.trackerName);
    LogCampaign("Adjust tracker token: " + record.trackerToken);
    LogCampaign("Adjust fb install referrer: " + record.fbInstallReferrer);
    LogCampaign("Adjust network: " + record.network);
}

}  // namespace

std::string CrossPromoCampaign::CampaignName() { return Tambrel::CustomPrefs::GetString(campaignKey); }
void CrossPromoCampaign::SetCampaignName(const std::string& name) {
    Tambrel::CustomPrefs::SetString(campaignKey, name);
}

Task<std::string> CrossPromoCampaign::GetCampaignName(CancellationSignal signal) {
    // A name of nothing but spaces counts as unknown, so it leads to a new search. Trimming serves
    // this test only: the name is returned as it was stored.
    if (const std::string name = CampaignName(); !Trim(name).empty()) {
        LogCampaign("Campaign name: " + name);
        co_return name;
    }
    co_await Delay(attributionHeadStartSeconds, signal);

    std::string deviceId;
    // The clock starts after the head start. With 5 seconds before it and 10 of patience, looking
    // begins about 5 seconds after the call and ends at about 15, with at most some 40 looks, 0.25
    // seconds apart.
    const double givesUpAt = Time::SinceLaunch() + attributionPatienceSeconds;
    while (Time::SinceLaunch() < givesUpAt) {
        if (deviceId.empty()) {
            deviceId = XqAdjustManager::GetAdjustUID();
            if (!deviceId.empty()) LogCampaign("Adjust UID: " + deviceId);
        }
        // Without a device id the record isn't asked for in this round. Once found, the id is kept
        // for the later rounds.
        if (const auto record = deviceId.empty() ? std::nullopt : XqAdjustManager::GetConversionData()) {
            LogAttribution(*record);
            SetCampaignName(record->campaign);
            co_return record->campaign;
        }
        co_await Delay(attributionLookSeconds, signal);
    }
    // Nothing is saved here, so the next call searches again.
    co_return "";
}

}  // namespace CrossPromo
