#include "desktop/ads/HouseAdsSettings.h"

namespace Desktop {

void HouseAdsSettings::Describe(Engine::Describer<HouseAdsSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(HouseAdsSettings, geography, countryCode, loadFailureShare, showFailureShare, loadSeconds,
                  bannerRefreshSeconds, bannerRevenue, interstitialRevenue, videoRevenue);
}
ENGINE_REGISTER(HouseAdsSettings);

}  // namespace Desktop
