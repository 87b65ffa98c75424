/*
 * Turns each report of an ad module into an event that also names the service and the format it
 * comes from. Nothing is stored or checked on the way, so the right order, such as a request
 * before its response, is up to the module that calls.
 */
#include "ads/formats/EventAdsImplementor.h"

namespace Ads {

void EventAdsImplementor::Invoke_OnImpressionDataReceive(Text impressionJson, Text adId, float revenue) {
    impressionReceived.Raise(advertisingService, AdModule(), impressionJson, adId, revenue);
}

void EventAdsImplementor::Invoke_OnAdRequested(Text adId) { requested.Raise(advertisingService, AdModule(), adId); }

void EventAdsImplementor::Invoke_OnAdRespond(int delay, AdActionResultType result, Text errorText, Text adId,
                                             Text networkName) {
    // The delay comes before the result here, but after it in a show.
    responded.Raise(advertisingService, AdModule(), delay, result, errorText, adId, networkName);
}

void EventAdsImplementor::Invoke_OnAdShow(AdActionResultType result, int delay, Text errorText, Text adId) {
    shown.Raise(advertisingService, AdModule(), result, delay, errorText, adId);
}

void EventAdsImplementor::Invoke_OnAdHide(AdActionResultType result, Text errorText, Text adId) {
    hidden.Raise(advertisingService, AdModule(), result, errorText, adId);
}

void EventAdsImplementor::Invoke_OnAdClick(Text adId) { clicked.Raise(advertisingService, AdModule(), adId); }

void EventAdsImplementor::Invoke_OnAdExpire(int delay, Text adId) {
    expired.Raise(advertisingService, AdModule(), delay, adId);
}

}  // namespace Ads
