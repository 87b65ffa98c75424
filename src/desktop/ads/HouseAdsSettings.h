#pragma once
#include "ads/mediation/IMediationSdk.h"
#include "framework/singletons/AssetSingleton.h"

namespace Desktop {

// What the world is like for the desktop's ads: HouseAdsSettings.yaml.
class HouseAdsSettings final : public Tambrel::AssetSingleton<HouseAdsSettings> {
public:
    static void Describe(Engine::Describer<HouseAdsSettings>& type);

    Ads::UserGeography geography = Ads::UserGeography::Other;
    std::string countryCode = "US";
    float loadFailureShare = 0;  // 0 never, 1 always
    float showFailureShare = 0;

    float loadSeconds = 0.5f;
    float bannerRefreshSeconds = 30;
    double bannerRevenue = 0, interstitialRevenue = 0, videoRevenue = 0;  // pretended dollars for each one seen
};

}  // namespace Desktop
