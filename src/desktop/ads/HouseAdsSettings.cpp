#include "desktop/ads/HouseAdsSettings.h"

namespace Desktop {

void HouseAdsSettings::Describe(Engine::Describer<HouseAdsSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("geography", &HouseAdsSettings::geography);
    type.Field("countryCode", &HouseAdsSettings::countryCode);
    type.Field("loadFailureShare", &HouseAdsSettings::loadFailureShare);
    type.Field("showFailureShare", &HouseAdsSettings::showFailureShare);
    type.Field("loadSeconds", &HouseAdsSettings::loadSeconds);
    type.Field("bannerRefreshSeconds", &HouseAdsSettings::bannerRefreshSeconds);
    type.Field("bannerRevenue", &HouseAdsSettings::bannerRevenue);
    type.Field("interstitialRevenue", &HouseAdsSettings::interstitialRevenue);
    type.Field("videoRevenue", &HouseAdsSettings::videoRevenue);
}
ENGINE_REGISTER(HouseAdsSettings);

}  // namespace Desktop
