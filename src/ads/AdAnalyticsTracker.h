#pragma once
#include "ads/AdTypes.h"

namespace Ads {

// Reports the way of each ad from request to revenue. Of banners only displays, clicks and revenue are reported.
//
// The occasions of each full-screen format are numbered from 1 in every run, so that the steps of one can be put
// together: an occasion ends with a display or a refusal.
class AdAnalyticsTracker {
public:
    void SendAdRequested(const IAdvertisingService& service, AdModule module, Text adId) const;
    void SendAdRespond(const IAdvertisingService& service, AdModule module, int delay, AdActionResultType result,
                       Text errorText, Text adId) const;
    void SendAdAvailabilityCheck(const IAdvertisingService& service, AdModule module, bool isAvailable, Text placement,
                                 Text errorText) const;
    void SendAdShow(const IAdvertisingService& service, AdModule module, AdActionResultType result, int delay,
                    Text errorText, Text adId, Text placement);
    void SendAdClick(const IAdvertisingService& service, AdModule module, Text adId, Text placement) const;
    void SendAdExpire(const IAdvertisingService& service, AdModule module, int delay, Text adId) const;
    void SendImpressionDataReceive(const IAdvertisingService& service, AdModule module, Text impressionJson, Text adId,
                                   float revenue) const;

    int WatchedInterstitialCounter() const { return interstitialCounter; }
    int WatchedRewardVideoCounter() const { return rewardVideoCounter; }
    int GetAdCounterByModule(AdModule module) const;  // 0 for banners
    void UpdateAdCounterByModule(AdModule module);

private:
    static std::string ModuleToType(AdModule module);

    int interstitialCounter = 1;
    int rewardVideoCounter = 1;
};

}  // namespace Ads
