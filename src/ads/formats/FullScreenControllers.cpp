/*
 * Carries out one try to show an interstitial or a video. The first service with a loaded ad
 * presents it and the callback is kept for later; otherwise the callback hears NotAvailable at
 * once. Either way an availability check is reported, unless no service has started.
 */
#include "ads/formats/FullScreenControllers.h"

#include "ads/AdAnalyticsTracker.h"
#include "ads/placements/AdAvailability.h"

namespace Ads {

template <class T>
bool FullScreenController<T>::IsAvailable(const ServiceInfo*& serviceInfo) const {
    serviceInfo = nullptr;
    for (const ServiceInfo& info : this->advertisingServiceInfos) {
        // Set before the test, so that a failed search still leaves a service to report on: with
        // two services and no ad, the second. Only an empty list leaves null.
        serviceInfo = &info;
        if (IsLoaded(*info.controlledElement)) return true;
    }
    return false;
}

template <class T>
void FullScreenController<T>::Show(const std::string& placement, ResultCallback callback) {
    const ServiceInfo* info;
    const bool isAvailable = IsAvailable(info);
    if (!info) return callback(AdActionResultType::NotAvailable);

    if (isAvailable && !this->isShowing) {
        this->SetAdvertisingPlacement(placement);
        // The placement and the callback are in place before Present, since the module may raise
        // events within that call.
        this->BeginShowing(std::move(callback));
        SendAdAvailabilityCheck(placement, true, info, {});
        return Present(*info->controlledElement, placement);
    }

    const AdModule module = info->controlledElement->AdModule();
    // An ad on the screen outranks a missing one as the reason. Otherwise the last load error
    // follows an underscore, and the map needs an entry for this format, since at() throws without
    // one.
    const std::string why = this->isShowing ? AdAvailabilityErrorType::AdIsShowing
                                            : AdAvailabilityErrorType::NoAdAvailable + ("_" + lastErrors.at(module));
    SendAdAvailabilityCheck(placement, false, info, why);
    this->analyticsTracker->UpdateAdCounterByModule(module);
    callback(AdActionResultType::NotAvailable);
}

template <class T>
void FullScreenController<T>::SendAdAvailabilityCheck(Text placement, bool isAvailable, const ServiceInfo* serviceInfo,
                                                      Text errorText) {
    if (!serviceInfo) return;
    this->analyticsTracker->SendAdAvailabilityCheck(*serviceInfo->advertisingService,
                                                    serviceInfo->controlledElement->AdModule(), isAvailable, placement,
                                                    errorText);
}

template class FullScreenController<InterstitialModuleImplementor>;
template class FullScreenController<RewardedVideoModuleImplementor>;

void InterstitialController::HideInterstitial(const ResultCallback& callback) {
    // Answered first, since nothing after the throw would run.
    callback(AdActionResultType::Error);
    throw Engine::NotImplemented("HideInterstitial method for IInterstitial not implemented");
}

void RewardedVideoController::HideRewardedVideo(const ResultCallback& callback) {
    callback(AdActionResultType::Error);
    throw Engine::NotImplemented("HideRewardedVideo method for IRewardedVideo not implemented");
}

}  // namespace Ads
