/*
 * Puts one banner on the screen and answers the caller once it is displayed. A show asks the
 * services in the order in which they started, remembers the first that has a banner, and hands
 * the placement to its module. The module's show event then comes back here and releases the
 * stored callback. Hiding goes to the remembered service and does not search again.
 */
#include "ads/formats/BannerController.h"

#include "ads/AdAnalyticsTracker.h"
#include "framework/diagnostics/CustomDebug.h"

namespace Ads {

bool BannerController::IsBannerAvailable(Text placement, const ServiceInfo*& serviceInfo) const {
    serviceInfo = nullptr;
    for (const ServiceInfo& info : advertisingServiceInfos) {
        const bool isAvailable = info.controlledElement->IsBannerAvailable();
        // Each service asked is reported, up to the first hit. If only the second of three has a
        // banner, one failed and one successful check go out, and the third is not asked.
        analyticsTracker->SendAdAvailabilityCheck(*info.advertisingService, AdModule::Banner, isAvailable, placement,
                                                  {});
        if (!isAvailable) continue;
        serviceInfo = &info;
        return true;
    }
    return false;
}

void BannerController::ShowBanner(Text placement, ResultCallback callback) {
    if (!placement.empty()) SetAdvertisingPlacement(placement);
    ShowBanner(std::move(callback));
}

void BannerController::ShowBanner(ResultCallback callback) {
    if (isShowing) return callback(AdActionResultType::Success);
    const ServiceInfo* info;
    if (!IsBannerAvailable(AdvertisingPlacement(), info)) return callback(AdActionResultType::NotAvailable);
    // The callback and the active service are stored before the module is called, because it may
    // raise its show event within that call.
    BeginShowing(std::move(callback));
    activeBannerServiceInfo = info;
    info->controlledElement->ShowBanner(AdvertisingPlacement());
}

void BannerController::HideBanner(const ResultCallback& callback) {
    if (isShowing && !activeBannerServiceInfo) {
        callback(AdActionResultType::Error);
        return Tambrel::CustomDebug::Log("No active banner showing");
    }
    if (isShowing) {
        isShowing = false;
        // The pointer is cleared before the module hides, so whoever hears of it finds no active
        // banner.
        std::exchange(activeBannerServiceInfo, nullptr)->controlledElement->HideBanner();
    }
    callback(AdActionResultType::Success);
}

void BannerController::AdvertisingService_OnAdShow(IAdvertisingService& service, AdModule module,
                                                   AdActionResultType result, int delay, Text errorText, Text adId) {
    // On an error the base has already taken the callback, and taking it again would call an empty
    // one.
    AdvertisingController::AdvertisingService_OnAdShow(service, module, result, delay, errorText, adId);
    if (result != AdActionResultType::Error) TakeCallback()(result);  // an error has been answered
}

}  // namespace Ads
