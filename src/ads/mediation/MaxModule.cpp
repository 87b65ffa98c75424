/*
 * Turns the SDK's events for one ad format into the reports of the game's own ad module, and keeps
 * that format loading. A derived class starts each load with BeginLoad, which clears availability
 * and starts the clock. The SDK then answers through OnLoaded, which makes the ad available, or
 * OnLoadFailed, which schedules another Load. The two time stamps set along the way give the
 * delays in the reports.
 */
#include "ads/mediation/MaxModule.h"

#include "ads/mediation/MaxUtils.h"
#include "engine/loop/Time.h"
#include "engine/maths/Numbers.h"
#include "framework/services/Services.h"

#include <climits>

using namespace Engine;

namespace Ads {

namespace {

constexpr int mostDoublings = 6;  // of the wait before another try: 2, 4, ... 64 seconds

int MillisecondsSince(double time) {
    // Capped while still a double, because a wait of more than about 24.8 days doesn't fit an int
    // of milliseconds. 1.5 seconds give 1500.
    return Round(std::min<double>((Time::SinceLaunchWithBackground() - time) * 1000, INT_MAX));
}

std::string DescribeFailure(const MediationError& error) { return error.message + " Info: " + error.details; }

}  // namespace

MaxModule::MaxModule(EventAdsImplementor& owner, MediationEvents IMediationSdk::*format)
    : sdk(Tambrel::Services::GetRequiredService<IMediationSdk>()),
      sdkEvents(sdk.*format),
      module(owner),
      requestTime(Time::SinceLaunchWithBackground()),
      responseTime(requestTime) {
    subscriptions.Add(sdkEvents.loaded, {this, &MaxModule::OnLoaded});
    subscriptions.Add(sdkEvents.loadFailed, {this, &MaxModule::OnLoadFailed});
    subscriptions.Add(sdkEvents.revenuePaid, {this, &MaxModule::OnRevenuePaid});
    subscriptions.Add(sdkEvents.clicked, [this](const MediationAd& ad) { module.Invoke_OnAdClick(ad.unitId); });
}

void MaxModule::ListenToDisplays() {
    subscriptions.Add(sdkEvents.displayed, [this](const MediationAd& ad) {
        module.Invoke_OnAdShow(AdActionResultType::Success, ShowDelay(), {}, ad.unitId);
    });
    subscriptions.Add(sdkEvents.displayFailed, [this](Text unitId, const MediationError& error) {
        // The failed ad is replaced before the report goes out. ShowDelay counts from
        // responseTime, which BeginLoad leaves alone.
        Load();
        module.Invoke_OnAdShow(AdActionResultType::Error, ShowDelay(), DescribeFailure(error), unitId);
    });
}

int MaxModule::ResponseDelay() const { return MillisecondsSince(requestTime); }
int MaxModule::ShowDelay() const { return MillisecondsSince(responseTime); }

void MaxModule::BeginLoad() {
    // An ad counts as unavailable from here until OnLoaded, even if an earlier one had been ready.
    SetAvailable(false);
    requestTime = Time::SinceLaunchWithBackground();
}

void MaxModule::OnLoaded(const MediationAd& ad) {
    SetAvailable(true);
    responseTime = Time::SinceLaunchWithBackground();
    // Ends the row of failures, so the next one waits 2 seconds again.
    retryAttempt = 0;
    module.Invoke_OnAdRespond(ResponseDelay(), AdActionResultType::Success, {}, ad.unitId, ad.networkName.value_or(""));
}

void MaxModule::OnLoadFailed(Text unitId, const MediationError& error) {
    responseTime = Time::SinceLaunchWithBackground();
    ++retryAttempt;
    // The count is already raised, so the first failure waits 1 << 1 = 2 seconds and the third 8.
    // From the sixth on it stays at 1 << 6 = 64, which also keeps the shift within an int.
    retries.AfterGameTime(static_cast<float>(1 << std::min(mostDoublings, retryAttempt)), {this, &MaxModule::Load});
    module.Invoke_OnAdRespond(ResponseDelay(), AdActionResultType::Error, DescribeFailure(error), unitId, {});
}

void MaxModule::OnRevenuePaid(const MediationAd& ad) {
    LogRevenue(ad.revenue);
    module.Invoke_OnImpressionDataReceive(MaxUtils::GetRevenueInfo(module.AdModule(), ad), ad.unitId,
                                          static_cast<float>(ad.revenue));
}

}  // namespace Ads
