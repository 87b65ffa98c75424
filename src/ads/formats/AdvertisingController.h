#pragma once
#include "ads/LaterCalls.h"
#include "ads/formats/ModuleImplementors.h"
#include "engine/core/Subscriptions.h"

#include <deque>
#include <map>

namespace Ads {

class AdAnalyticsTracker;

// One ad service as the controller of one format sees it.
template <class T>
struct AdvertisingServiceInfo {
    IAdvertisingService* advertisingService;
    T* controlledElement;
    std::string unitId;  // of the ad that it loaded last
};

// Collects the modules of one format from all ad services. What they tell becomes reports, events for the manager, and
// the one answer to whoever asked for the ad. T is one of the four bases of modules.
template <class T>
class AdvertisingController {
public:
    using ServiceInfo = AdvertisingServiceInfo<T>;

    virtual ~AdvertisingController() = default;

    // A service counts from the moment at which it reports that it has started.
    void Initialize(const std::vector<IAdvertisingService*>& services, AdAnalyticsTracker& tracker);

    bool IsShowing() const { return isShowing; }
    const std::string& AdvertisingPlacement() const { return advertisingPlacement; }  // of the latest show
    void SetAdvertisingPlacement(std::string placement) { advertisingPlacement = std::move(placement); }

    // Each begins with the format.
    Engine::Event<AdModule, Text, Text> OnAdRequested;                               // ad id, placement
    Engine::Event<AdModule, int, AdActionResultType, Text, Text, Text> OnAdRespond;  // delay; error, ad id, network
    Engine::Event<AdModule, AdActionResultType, int, Text, Text, Text> OnAdShow;     // delay; error, ad id, placement
    Engine::Event<AdModule, AdActionResultType, Text, Text> OnAdHide;                // error, ad id
    Engine::Event<AdModule, Text, Text> OnAdClick;                                   // ad id, placement

protected:
    virtual void SubscribeOnServiceEvents(T& module);
    virtual void AdvertisingService_OnAdShow(IAdvertisingService& service, AdModule module, AdActionResultType result,
                                             int delay, Text errorText, Text adId);

    void BeginShowing(ResultCallback callback);
    // Taken before anybody is told: whoever hears of the end of an ad may ask for the next one.
    ResultCallback TakeCallback() { return std::exchange(advertisingResultCallback, nullptr); }

    std::deque<ServiceInfo> advertisingServiceInfos;  // in the order in which they started; addresses stay
    AdAnalyticsTracker* analyticsTracker = nullptr;
    bool isShowing = false;

private:
    static bool HasOwnReports(const IAdvertisingService& service);
    void AdvertisingService_OnInitialized(IAdvertisingService& service, T& module);
    void AdvertisingService_OnAdRequested(IAdvertisingService& service, AdModule module, Text adId);
    void AdvertisingService_OnAdRespond(IAdvertisingService& service, AdModule module, int delay,
                                        AdActionResultType result, Text errorText, Text adId, Text networkName);
    void AdvertisingService_OnAdHide(IAdvertisingService& service, AdModule module, AdActionResultType result,
                                     Text errorText, Text adId);
    void AdvertisingService_OnAdClick(IAdvertisingService& service, AdModule module, Text adId);
    void AdvertisingService_OnAdExpire(IAdvertisingService& service, AdModule module, int delay, Text adId);
    void AdvertisingService_OnImpressionDataReceive(IAdvertisingService& service, AdModule module, Text impressionJson,
                                                    Text adId, float revenue);

    std::string advertisingPlacement = "EMPTY_PLACEMENT";
    ResultCallback advertisingResultCallback;
    std::map<IAdvertisingService*, Engine::Subscription> startingServices;
    Engine::Subscriptions moduleEvents;
    LaterCalls later;
};

extern template class AdvertisingController<BannerModuleImplementor>;
extern template class AdvertisingController<InterstitialModuleImplementor>;
extern template class AdvertisingController<RewardedVideoModuleImplementor>;
extern template class AdvertisingController<CrossPromoModuleImplementor>;

}  // namespace Ads
