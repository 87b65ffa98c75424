#include "ads/formats/AdvertisingController.h"

#include "ads/AdAnalyticsTracker.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;
using Tambrel::CustomDebug;

namespace Ads {

template <class T>
void AdvertisingController<T>::Initialize(const std::vector<IAdvertisingService*>& services,
                                          AdAnalyticsTracker& tracker) {
    analyticsTracker = &tracker;
    for (IAdvertisingService* service : services) {
        T* module = nullptr;
        for (Tambrel::IEventAds* any : service->SupportedAdsModules()) {
            if (!module) module = dynamic_cast<T*>(any);
        }
        if (!module) continue;
        startingServices[service] = service->OnServiceInitialized().Subscribe(
            [this, service, module](Tambrel::IInitializable&, InitializationStatus status) {
                if (status != InitializationStatus::Success) return;
                later.OnMainThread([this, service, module] { AdvertisingService_OnInitialized(*service, *module); });
            });
        SubscribeOnServiceEvents(*module);
    }
}

template <class T>
void AdvertisingController<T>::SubscribeOnServiceEvents(T& module) {
    using Self = AdvertisingController;
    moduleEvents.Add(module.OnAdClick(), {this, &Self::AdvertisingService_OnAdClick});
    moduleEvents.Add(module.OnAdShow(), {this, &Self::AdvertisingService_OnAdShow});
    moduleEvents.Add(module.OnAdHide(), {this, &Self::AdvertisingService_OnAdHide});
    moduleEvents.Add(module.OnAdExpire(), {this, &Self::AdvertisingService_OnAdExpire});
    moduleEvents.Add(module.OnAdRequested(), {this, &Self::AdvertisingService_OnAdRequested});
    moduleEvents.Add(module.OnAdRespond(), {this, &Self::AdvertisingService_OnAdRespond});
    moduleEvents.Add(module.OnImpressionDataReceive(), {this, &Self::AdvertisingService_OnImpressionDataReceive});
}

template <class T>
void AdvertisingController<T>::BeginShowing(ResultCallback callback) {
    advertisingResultCallback = std::move(callback);
    isShowing = true;
}

// Cross-promotion reports its answers, displays and clicks itself.
template <class T>
bool AdvertisingController<T>::HasOwnReports(const IAdvertisingService& service) {
    return service.ServiceName() == "crosspromo";
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnInitialized(IAdvertisingService& service, T& module) {
    if (startingServices.erase(&service)) advertisingServiceInfos.push_back({&service, &module, {}});
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdRequested(IAdvertisingService& service, AdModule module,
                                                                Text adId) {
    CustomDebug::LogFormat("On {0} AdRequested: AdType = {1}; AdId = {2}", service.ServiceName(), NameOf(module), adId);
    analyticsTracker->SendAdRequested(service, module, adId);
    OnAdRequested.Raise(module, adId, advertisingPlacement);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdRespond(IAdvertisingService& service, AdModule module, int delay,
                                                              AdActionResultType result, Text errorText, Text adId,
                                                              Text networkName) {
    CustomDebug::LogFormat("On {0} AdRespond: AdType = {1}; AdId = {2}; Result = {3}; Error: {4}; Delay = {5}",
                           service.ServiceName(), NameOf(module), adId, NameOf(result), errorText, delay);
    const auto info = std::ranges::find(advertisingServiceInfos, &service, &ServiceInfo::advertisingService);
    if (result == AdActionResultType::Success && info != advertisingServiceInfos.end()) info->unitId = adId;
    if (!HasOwnReports(service)) analyticsTracker->SendAdRespond(service, module, delay, result, errorText, adId);
    OnAdRespond.Raise(module, delay, result, errorText, adId, networkName);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdShow(IAdvertisingService& service, AdModule module,
                                                           AdActionResultType result, int delay, Text errorText,
                                                           Text adId) {
    CustomDebug::LogFormat("On {0} AdShow: AdType = {1}; AdId = {2}; Result = {3}; Error: {4}; Delay = {5}",
                           service.ServiceName(), NameOf(module), adId, NameOf(result), errorText, delay);
    const std::string placement = advertisingPlacement;
    if (!HasOwnReports(service)) {
        analyticsTracker->SendAdShow(service, module, result, delay, errorText, adId, placement);
    }
    if (result == AdActionResultType::Error) {
        isShowing = false;
        TakeCallback()(result);
    }
    OnAdShow.Raise(module, result, delay, errorText, adId, placement);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdHide(IAdvertisingService& service, AdModule module,
                                                           AdActionResultType result, Text errorText, Text adId) {
    CustomDebug::LogFormat("On {0} AdHide: AdType = {1}; AdId = {2}; Result = {3}; Error: {4};", service.ServiceName(),
                           NameOf(module), adId, NameOf(result), errorText);
    isShowing = false;
    const ResultCallback callback = TakeCallback();
    OnAdHide.Raise(module, result, errorText, adId);
    callback(result);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdClick(IAdvertisingService& service, AdModule module, Text adId) {
    CustomDebug::LogFormat("On {0} AdClick: AdType = {1}; AdId = {2};", service.ServiceName(), NameOf(module), adId);
    if (!HasOwnReports(service)) analyticsTracker->SendAdClick(service, module, adId, advertisingPlacement);
    OnAdClick.Raise(module, adId, advertisingPlacement);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnAdExpire(IAdvertisingService& service, AdModule module, int delay,
                                                             Text adId) {
    CustomDebug::LogFormat("On {0} AdExpire: AdType = {1}; AdId = {2}; Delay = {3}", service.ServiceName(),
                           NameOf(module), adId, delay);
    analyticsTracker->SendAdExpire(service, module, delay, adId);
}

template <class T>
void AdvertisingController<T>::AdvertisingService_OnImpressionDataReceive(IAdvertisingService& service, AdModule module,
                                                                          Text impressionJson, Text adId,
                                                                          float revenue) {
    CustomDebug::LogFormat("On {0} ImpressionDataReceive: AdType = {1}; AdId = {2};", service.ServiceName(),
                           NameOf(module), adId);
    analyticsTracker->SendImpressionDataReceive(service, module, impressionJson, adId, revenue);
}

template class AdvertisingController<BannerModuleImplementor>;
template class AdvertisingController<InterstitialModuleImplementor>;
template class AdvertisingController<RewardedVideoModuleImplementor>;
template class AdvertisingController<CrossPromoModuleImplementor>;

}  // namespace Ads
