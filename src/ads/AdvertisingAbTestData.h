#pragma once
#include "ads/AdTypes.h"

// The kinds of A/B values that the advertising manager knows. An object is an IAdvertisingAbTestData and any number of
// these. The manager reads them at every request, so a change counts at once.
namespace Ads {

struct IInGameAdvertisingAbTestData {
    static void Describe(Engine::Describer<IInGameAdvertisingAbTestData>& type);
    virtual ~IInGameAdvertisingAbTestData() = default;

    // The values that count are set in AdvertisingAbTestData.cpp and services/ads/CustomAdvertisingAbTestData.cpp.
    Engine::Dictionary<AdModule, float> advertisingAvailabilityEventInfo;  // only carried for the manifest
    int minLevelForBannerShowing = 0;                                      // they begin in the level after it
    int minLevelForInterstitialShowing = 0;
    float delayBetweenInterstitials = 0;            // seconds since any full-screen ad has closed
    float delayBetweenInactivityInterstitials = 0;  // seconds without a touch
    bool isNeedShowInactivityInterstitial = false;
    std::vector<std::string> maxWaterfallKeywords;  // tell the mediation what kind of player this is
};

// Without these two the placements that they switch aren't registered, and act like the default one.
struct IInterstitialForGameStateAbTestData {
    static void Describe(Engine::Describer<IInterstitialForGameStateAbTestData>& type);
    virtual ~IInterstitialForGameStateAbTestData() = default;

    bool isNeedShowInterstitialBeforeResult = false;
    bool isNeedShowInterstitialAfterResult = false;
    bool isNeedShowInterstitialAfterBackground = false;
    bool isNeedShowInterstitialAfterSegment = false;
    bool isNeedShowInGameRestartInterstitial = false;
};

struct IInterstitialForPlacementsAbTestData {
    static void Describe(Engine::Describer<IInterstitialForPlacementsAbTestData>& type);
    virtual ~IInterstitialForPlacementsAbTestData() = default;

    bool isNeedShowSettingsOpenInterstitials = false;
    bool isNeedShowSettingsCloseInterstitials = false;
    bool isNeedShowGalleryOpenInterstitials = false;
    bool isNeedShowGalleryCloseInterstitials = false;
    bool isNeedShow9ChestInterstitial = false;
};

// For games without values of their own.
struct DefaultAdvertisingTestData : Tambrel::IAdvertisingAbTestData, IInGameAdvertisingAbTestData {
    static void Describe(Engine::Describer<DefaultAdvertisingTestData>& type);
    DefaultAdvertisingTestData();
};

struct DefaultInterstitialForGameStateTestData : Tambrel::IAdvertisingAbTestData, IInterstitialForGameStateAbTestData {
    static void Describe(Engine::Describer<DefaultInterstitialForGameStateTestData>& type);
    DefaultInterstitialForGameStateTestData();
};

struct DefaultInterstitialForPlacementsTestData : Tambrel::IAdvertisingAbTestData,
                                                  IInterstitialForPlacementsAbTestData {
    static void Describe(Engine::Describer<DefaultInterstitialForPlacementsTestData>& type);
    DefaultInterstitialForPlacementsTestData();
};

}  // namespace Ads
