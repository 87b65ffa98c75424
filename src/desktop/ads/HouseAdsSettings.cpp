#include "desktop/ads/HouseAdsSettings.h"

namespace Desktop {

void HouseAdsSettings::Describe(Engine::Describer<HouseAdsSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(HouseAdsSettings, geography, countryCode, loadFailureShare, showFailureShare, loadSeconds);
    type.Property<float>("bannerRefreshSeconds", &HouseAdsSettings::bannerRefreshSeconds,
                         [](HouseAdsSettings& settings, const float& seconds) {
                             if (!(seconds >= 1)) throw Engine::ArgumentError("A banner stays for a second at least.");
                             settings.bannerRefreshSeconds = seconds;
                         });
    ENGINE_FIELDS(HouseAdsSettings, bannerRevenue, interstitialRevenue, videoRevenue);
}
ENGINE_REGISTER(HouseAdsSettings);

}  // namespace Desktop
