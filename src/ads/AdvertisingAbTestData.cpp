/*
 * Describes the A/B value types to the engine and sets the defaults for games that bring none of
 * their own. Each kind lists its own fields once, and a default type only names its bases, so it
 * takes the fields over from there. The constructors set just the values that differ from the
 * zeros and falses in the header.
 */
#include "ads/AdvertisingAbTestData.h"

using namespace Engine;

namespace Ads {

// A field added to the struct has to be added to this list too, or the description doesn't know
// it.
void IInGameAdvertisingAbTestData::Describe(Describer<IInGameAdvertisingAbTestData>& type) {
    using Data = IInGameAdvertisingAbTestData;
    ENGINE_FIELDS(Data, advertisingAvailabilityEventInfo, minLevelForBannerShowing, minLevelForInterstitialShowing,
                  delayBetweenInterstitials, delayBetweenInactivityInterstitials, isNeedShowInactivityInterstitial,
                  maxWaterfallKeywords);
}

void IInterstitialForGameStateAbTestData::Describe(Describer<IInterstitialForGameStateAbTestData>& type) {
    using Data = IInterstitialForGameStateAbTestData;
    ENGINE_FIELDS(Data, isNeedShowInterstitialBeforeResult, isNeedShowInterstitialAfterResult,
                  isNeedShowInterstitialAfterBackground, isNeedShowInterstitialAfterSegment,
                  isNeedShowInGameRestartInterstitial);
}

void IInterstitialForPlacementsAbTestData::Describe(Describer<IInterstitialForPlacementsAbTestData>& type) {
    using Data = IInterstitialForPlacementsAbTestData;
    ENGINE_FIELDS(Data, isNeedShowSettingsOpenInterstitials, isNeedShowSettingsCloseInterstitials,
                  isNeedShowGalleryOpenInterstitials, isNeedShowGalleryCloseInterstitials,
                  isNeedShow9ChestInterstitial);
}

// Both bases are named: the first is the type under which the settings hand the object over, the
// second brings the values.
void DefaultAdvertisingTestData::Describe(Describer<DefaultAdvertisingTestData>& type) {
    type.Base<IAdvertisingAbTestData>().Base<IInGameAdvertisingAbTestData>();
}
ENGINE_REGISTER(DefaultAdvertisingTestData);

// Both minimum levels stay 0, and a level must be greater than the minimum, so ads begin at level
// 1.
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

// The switches for after the result and for a restart stay off. Their placements are still
// registered, but their rules refuse, which differs from having no such object at all.
DefaultInterstitialForGameStateTestData::DefaultInterstitialForGameStateTestData() {
    isNeedShowInterstitialBeforeResult = true;
    isNeedShowInterstitialAfterBackground = true;
    isNeedShowInterstitialAfterSegment = true;
}

void DefaultInterstitialForPlacementsTestData::Describe(Describer<DefaultInterstitialForPlacementsTestData>& type) {
    type.Base<IAdvertisingAbTestData>().Base<IInterstitialForPlacementsAbTestData>();
}
ENGINE_REGISTER(DefaultInterstitialForPlacementsTestData);

// The settings and gallery placements are registered too, with rules that refuse.
DefaultInterstitialForPlacementsTestData::DefaultInterstitialForPlacementsTestData() {
    isNeedShow9ChestInterstitial = true;
}

}  // namespace Ads
