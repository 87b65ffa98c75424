#include "ads/AdvertisingAbTestData.h"

using namespace Engine;

namespace Ads {

void IInGameAdvertisingAbTestData::Describe(Describer<IInGameAdvertisingAbTestData>& type) {
    using Data = IInGameAdvertisingAbTestData;
    type.Field("advertisingAvailabilityEventInfo", &Data::advertisingAvailabilityEventInfo);
    type.Field("minLevelForBannerShowing", &Data::minLevelForBannerShowing);
    type.Field("minLevelForInterstitialShowing", &Data::minLevelForInterstitialShowing);
    type.Field("delayBetweenInterstitials", &Data::delayBetweenInterstitials);
    type.Field("delayBetweenInactivityInterstitials", &Data::delayBetweenInactivityInterstitials);
    type.Field("isNeedShowInactivityInterstitial", &Data::isNeedShowInactivityInterstitial);
    type.Field("maxWaterfallKeywords", &Data::maxWaterfallKeywords);
}

void IInterstitialForGameStateAbTestData::Describe(Describer<IInterstitialForGameStateAbTestData>& type) {
    using Data = IInterstitialForGameStateAbTestData;
    type.Field("isNeedShowInterstitialBeforeResult", &Data::isNeedShowInterstitialBeforeResult);
    type.Field("isNeedShowInterstitialAfterResult", &Data::isNeedShowInterstitialAfterResult);
    type.Field("isNeedShowInterstitialAfterBackground", &Data::isNeedShowInterstitialAfterBackground);
    type.Field("isNeedShowInterstitialAfterSegment", &Data::isNeedShowInterstitialAfterSegment);
    type.Field("isNeedShowInGameRestartInterstitial", &Data::isNeedShowInGameRestartInterstitial);
}

void IInterstitialForPlacementsAbTestData::Describe(Describer<IInterstitialForPlacementsAbTestData>& type) {
    using Data = IInterstitialForPlacementsAbTestData;
    type.Field("isNeedShowSettingsOpenInterstitials", &Data::isNeedShowSettingsOpenInterstitials);
    type.Field("isNeedShowSettingsCloseInterstitials", &Data::isNeedShowSettingsCloseInterstitials);
    type.Field("isNeedShowGalleryOpenInterstitials", &Data::isNeedShowGalleryOpenInterstitials);
    type.Field("isNeedShowGalleryCloseInterstitials", &Data::isNeedShowGalleryCloseInterstitials);
    type.Field("isNeedShow9ChestInterstitial", &Data::isNeedShow9ChestInterstitial);
}

void DefaultAdvertisingTestData::Describe(Describer<DefaultAdvertisingTestData>& type) {
    type.Base<IAdvertisingAbTestData>().Base<IInGameAdvertisingAbTestData>();
}
ENGINE_REGISTER(DefaultAdvertisingTestData);

DefaultAdvertisingTestData::DefaultAdvertisingTestData() {
    advertisingAvailabilityEventInfo = {
        {AdModule::RewardedVideo, 10.0f}, {AdModule::Interstitial, 15.0f}, {AdModule::Banner, 5.0f}};
    delayBetweenInterstitials = 30;
    delayBetweenInactivityInterstitials = 60;
    isNeedShowInactivityInterstitial = true;
}

void DefaultInterstitialForGameStateTestData::Describe(Describer<DefaultInterstitialForGameStateTestData>& type) {
    type.Base<IAdvertisingAbTestData>().Base<IInterstitialForGameStateAbTestData>();
}
ENGINE_REGISTER(DefaultInterstitialForGameStateTestData);

DefaultInterstitialForGameStateTestData::DefaultInterstitialForGameStateTestData() {
    isNeedShowInterstitialBeforeResult = true;
    isNeedShowInterstitialAfterBackground = true;
    isNeedShowInterstitialAfterSegment = true;
}

void DefaultInterstitialForPlacementsTestData::Describe(Describer<DefaultInterstitialForPlacementsTestData>& type) {
    type.Base<IAdvertisingAbTestData>().Base<IInterstitialForPlacementsAbTestData>();
}
ENGINE_REGISTER(DefaultInterstitialForPlacementsTestData);

DefaultInterstitialForPlacementsTestData::DefaultInterstitialForPlacementsTestData() {
    isNeedShow9ChestInterstitial = true;
}

}  // namespace Ads
