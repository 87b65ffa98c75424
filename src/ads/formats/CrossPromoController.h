#pragma once
#include "ads/formats/AdvertisingController.h"

namespace Ads {

// Shows interstitials for the maker's other games, and counts them across launches. A day begins with its first one.
class CrossPromoController final : public AdvertisingController<CrossPromoModuleImplementor> {
public:
    bool IsInterstitialAvailable(Text placement, const ServiceInfo*& serviceInfo);
    void ShowInterstitial(Text placement, ResultCallback callback);

    void UpdateInterstitialDailyData();  // begins the count anew when the day is over

    int CountInterstitialShownPerDay() const;
    void SetCountInterstitialShownPerDay(int count);
    int FirstInterstitialShownDataInSeconds() const;  // Unix time; -1 before the very first
    void SetFirstInterstitialShownDataInSeconds(int seconds);
};

}  // namespace Ads
