/*
 * Sends an analytics event for each step of an ad's life through CommonEvents, adding the
 * service's name and the format's word. Requests, responses, availability checks and displays also
 * carry the format's current counter, while clicks, expiries and revenue go without it. SendAdShow
 * is the one sender that moves the counter on, so the steps before a display share its number. The
 * order of calls therefore decides which occasion a step is counted to.
 */
#include "ads/AdAnalyticsTracker.h"

#include "analytics/events/CommonEvents.h"
#include "framework/services/Services.h"

using Analytics::CommonEvents;

namespace Ads {

std::string AdAnalyticsTracker::ModuleToType(AdModule module) {
    switch (module) {
        case AdModule::None: return "None";
        case AdModule::Banner: return "banner";
        case AdModule::Interstitial: return "interstitial";
        case AdModule::RewardedVideo: return "video";
    }
    return {};
}

// Banners and None have no counter and give 0, which a full-screen format never has, since those
// start from 1.
int AdAnalyticsTracker::GetAdCounterByModule(AdModule module) const {
    if (module == AdModule::RewardedVideo) return rewardVideoCounter;
    return module == AdModule::Interstitial ? interstitialCounter : 0;
}

// Does nothing for banners and None, so SendAdShow can call it for whatever module it gets.
void AdAnalyticsTracker::UpdateAdCounterByModule(AdModule module) {
    if (module == AdModule::RewardedVideo) ++rewardVideoCounter;
    if (module == AdModule::Interstitial) ++interstitialCounter;
}

void AdAnalyticsTracker::SendAdRequested(const IAdvertisingService& service, AdModule module, Text adId) const {
    if (module == AdModule::Banner) return;
    CommonEvents::SendAdRequest(service.ServiceName(), ModuleToType(module), adId, GetAdCounterByModule(module));
}

void AdAnalyticsTracker::SendAdRespond(const IAdvertisingService& service, AdModule module, int delay,
                                       AdActionResultType result, Text errorText, Text adId) const {
    if (module == AdModule::Banner) return;
    CommonEvents::SendAdRespond(service.ServiceName(), ModuleToType(module), delay, Engine::NameOf(result), errorText,
                                adId, GetAdCounterByModule(module));
}

void AdAnalyticsTracker::SendAdAvailabilityCheck(const IAdvertisingService& service, AdModule module, bool isAvailable,
                                                 Text placement, Text errorText) const {
    if (module == AdModule::Banner) return;
    CommonEvents::SendAdAvailabilityCheck(service.ServiceName(), ModuleToType(module), isAvailable, placement,
                                          errorText, GetAdCounterByModule(module));
}

// Banners pass here, unlike in the request, response and expiry events. The result is not looked
// at for the counter, so a refused display ends the occasion as well.
void AdAnalyticsTracker::SendAdShow(const IAdvertisingService& service, AdModule module, AdActionResultType result,
                                    int delay, Text errorText, Text adId, Text placement) {
    CommonEvents::SendAdShow(service.ServiceName(), ModuleToType(module), Engine::NameOf(result), delay, errorText,
                             adId, placement, GetAdCounterByModule(module));
    const auto* settings = Tambrel::Services::AdvertisingManagerSettings();
    if (settings && settings->ShouldSendMarketingOptimizationEvents()) {
        CommonEvents::SendAdShowOptimizationEvent(module);
    }
    // Must stay after the event is sent, which still needs the old number. The first
    // interstitial's request, response and display all carry 1; then the counter becomes 2, and
    // the next request carries 2.
    UpdateAdCounterByModule(module);
}

void AdAnalyticsTracker::SendAdClick(const IAdvertisingService& service, AdModule module, Text adId,
                                     Text placement) const {
    CommonEvents::SendAdClick(service.ServiceName(), ModuleToType(module), adId, placement);
}

void AdAnalyticsTracker::SendAdExpire(const IAdvertisingService& service, AdModule module, int delay, Text adId) const {
    if (module == AdModule::Banner) return;
    CommonEvents::SendAdExpire(service.ServiceName(), ModuleToType(module), delay, adId);
}

// The module has no name here because the event doesn't carry it.
void AdAnalyticsTracker::SendImpressionDataReceive(const IAdvertisingService& service, AdModule, Text impressionJson,
                                                   Text adId, float revenue) const {
    CommonEvents::SendImpressionData(service.ServiceName(), impressionJson, adId, revenue);
}

}  // namespace Ads
