#include "ads/formats/CrossPromoController.h"

#include "framework/state/CustomPrefs.h"

using Tambrel::CustomPrefs;

namespace Ads {

namespace {

constexpr const char* shownTodayKey = "interstitialTimesShown";
constexpr const char* firstShownKey = "interstitialFirstShown";
constexpr int secondsPerDay = 86400;

int64_t UnixSecondsNow() { return Engine::DateTime::UtcNow().ToUnixSeconds(); }

}  // namespace

int CrossPromoController::CountInterstitialShownPerDay() const { return CustomPrefs::GetInt(shownTodayKey, 0); }
void CrossPromoController::SetCountInterstitialShownPerDay(int count) { CustomPrefs::SetInt(shownTodayKey, count); }

int CrossPromoController::FirstInterstitialShownDataInSeconds() const { return CustomPrefs::GetInt(firstShownKey, -1); }
void CrossPromoController::SetFirstInterstitialShownDataInSeconds(int seconds) {
    CustomPrefs::SetInt(firstShownKey, seconds);
}

void CrossPromoController::UpdateInterstitialDailyData() {
    // Only 32 bits of the time are kept, so only those of the difference count.
    const auto passed = static_cast<int>(UnixSecondsNow() - FirstInterstitialShownDataInSeconds());
    // A day that is still to come was stored while the clock was wrong, and would hold until then.
    const bool isAnotherDay = passed > secondsPerDay || passed < -secondsPerDay;
    if (isAnotherDay && CountInterstitialShownPerDay() != 0) SetCountInterstitialShownPerDay(0);
}

bool CrossPromoController::IsInterstitialAvailable(Text, const ServiceInfo*& serviceInfo) {
    UpdateInterstitialDailyData();
    const auto found = std::ranges::find_if(advertisingServiceInfos, [](const ServiceInfo& info) {
        return info.controlledElement->IsInterstitialAvailable();
    });
    serviceInfo = found == advertisingServiceInfos.end() ? nullptr : &*found;
    return serviceInfo != nullptr;
}

void CrossPromoController::ShowInterstitial(Text placement, ResultCallback callback) {
    SetAdvertisingPlacement(placement);
    const ServiceInfo* info;
    if (!IsInterstitialAvailable(placement, info) || isShowing) return callback(AdActionResultType::NotAvailable);
    // Both at once: the next question would find a count whose day is long over, and wipe it.
    if (CountInterstitialShownPerDay() == 0) SetFirstInterstitialShownDataInSeconds(static_cast<int>(UnixSecondsNow()));
    SetCountInterstitialShownPerDay(CountInterstitialShownPerDay() + 1);
    BeginShowing(std::move(callback));
    info->controlledElement->ShowInterstitial();
}

}  // namespace Ads
