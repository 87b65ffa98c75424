/*
 * Ties each ad format's module to the SDK calls that load and show it. Loading follows one path:
 * BeginLoad resets the shared state, HandleAmazonLoading runs the callback, and the callback asks
 * the SDK for the ad. Results come back through the events that MaxModule listens to. Full-screen
 * formats also subscribe to their closing here and load the next ad at that point, while banners
 * report showing and hiding straight from the call.
 */
#include "ads/mediation/MaxModuleImplementors.h"

#include "ads/mediation/XqMaxSettings.h"
#include "engine/core/Log.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace Ads {

// Banners

MaxBannerModuleImplementor::MaxBannerModuleImplementor(IAdvertisingService& service)
    : BannerModuleImplementor(service), MaxModule(*this, &IMediationSdk::banners) {}

const std::string& MaxBannerModuleImplementor::BannerId() const { return XqMaxSettings::Instance().BannerId; }
const std::string& MaxBannerModuleImplementor::AmazonSlotId() const {
    return XqMaxSettings::Instance().AmazonBannerSlotId;
}
MediationBannerPosition MaxBannerModuleImplementor::BannerPosition() const {
    return XqMaxSettings::Instance().BannerPosition;
}

int MaxBannerModuleImplementor::BannerWidth() const {
    const XqMaxSettings& settings = XqMaxSettings::Instance();
    // With the default settings this is 728 on a tablet and 320 on a phone.
    return sdk.IsTablet() ? settings.TabletBannerWidth : settings.PhoneBannerWidth;
}

void MaxBannerModuleImplementor::LoadBanner() {
    BeginLoad();
    Log::Info("[MaxBannerModuleImplementor - LoadBanner] " + BannerId());
    // A width of 0 or less is never passed on, so the SDK's own choice stands.
    if (BannerWidth() > 0) sdk.SetBannerWidth(BannerId(), BannerWidth());

    const XqMaxSettings& settings = XqMaxSettings::Instance();
    // The SDK takes these switches as text, so each bool becomes "true" or "false". They are set
    // before CreateBanner, on retries as well, since Load comes through here too.
    const auto set = [this](const char* name, bool on) {
        sdk.SetBannerParameter(BannerId(), name, on ? "true" : "false");
    };
    set("adaptive_banner", settings.EnableAdaptiveBanners);
    set("force_banner", settings.ForceBanners);
    set("should_stop_auto_refresh_on_ad_expand", settings.ShouldStopAutoRefreshOnAdExpand);
    HandleAmazonLoading([this] { sdk.CreateBanner(BannerId(), BannerPosition()); });
}

void MaxBannerModuleImplementor::ShowBanner(const std::string&) {
    sdk.ShowBanner(BannerId());
    // Banners don't call ListenToDisplays, so the show is reported here, right after the request.
    // The report carries the ad unit id, and the placement name goes unused.
    Invoke_OnAdShow(AdActionResultType::Success, ShowDelay(), {}, BannerId());
}

void MaxBannerModuleImplementor::HideBanner() {
    sdk.HideBanner(BannerId());
    Invoke_OnAdHide(AdActionResultType::Success, {}, BannerId());
}

// Interstitials

MaxInterstitialModuleImplementor::MaxInterstitialModuleImplementor(IAdvertisingService& service)
    : InterstitialModuleImplementor(service), MaxModule(*this, &IMediationSdk::interstitials) {
    // Display events are subscribed to separately from the MaxModule constructor because only the
    // full-screen formats want them.
    ListenToDisplays();
    subscriptions.Add(sdkEvents.hidden, [this](const MediationAd& ad) {
        // The next load begins before the close is reported, so by then availability has been
        // cleared and the request clock restarted.
        LoadInterstitial();
        Invoke_OnAdHide(AdActionResultType::Skip, {}, ad.unitId);
    });
}

const std::string& MaxInterstitialModuleImplementor::InterstitialId() const {
    return XqMaxSettings::Instance().InterstitialId;
}
const std::string& MaxInterstitialModuleImplementor::AmazonSlotId() const {
    return XqMaxSettings::Instance().AmazonInterstitialSlotId;
}

void MaxInterstitialModuleImplementor::LoadInterstitial() {
    BeginLoad();
    Log::Info("[MaxInterstitialModuleImplementor - LoadInterstitial] " + InterstitialId());
    // The request is reported inside the callback, so it follows the actual call to the SDK rather
    // than the wish to load. Retries pass here too and are reported as new requests.
    HandleAmazonLoading([this] {
        sdk.LoadInterstitial(InterstitialId());
        Invoke_OnAdRequested(InterstitialId());
    });
}

void MaxInterstitialModuleImplementor::ShowInterstitial(const std::string& placementName) {
    sdk.ShowInterstitial(InterstitialId(), placementName);
}

void MaxInterstitialModuleImplementor::LogRevenue(double revenue) {
    Log::Info(Format("---> Inter1 revenue paid {0}", revenue));
}

// Rewarded videos

MaxRewardedAdModuleImplementor::MaxRewardedAdModuleImplementor(IAdvertisingService& service)
    : RewardedVideoModuleImplementor(service), MaxModule(*this, &IMediationSdk::videos) {
    ListenToDisplays();
    subscriptions.Add(sdkEvents.rewarded, [this](const MediationAd& ad) {
        // Remembers that this video's close has been reported, so the hidden event that follows
        // only loads the next one. Reward then hidden gives one Success; hidden alone gives one
        // Skip.
        isWatched = true;
        Invoke_OnAdHide(AdActionResultType::Success, {}, ad.unitId);
    });
    subscriptions.Add(sdkEvents.hidden, [this](const MediationAd& ad) {
        LoadRewardedAd();
        if (!isWatched) Invoke_OnAdHide(AdActionResultType::Skip, {}, ad.unitId);
    });
}

const std::string& MaxRewardedAdModuleImplementor::RewardedId() const { return XqMaxSettings::Instance().RewardedId; }
const std::string& MaxRewardedAdModuleImplementor::AmazonSlotId() const {
    return XqMaxSettings::Instance().AmazonRewardedSlotId;
}

void MaxRewardedAdModuleImplementor::LoadRewardedAd() {
    BeginLoad();
    HandleAmazonLoading([this] {
        sdk.LoadVideo(RewardedId());
        Invoke_OnAdRequested(RewardedId());
    });
}

void MaxRewardedAdModuleImplementor::ShowVideo(const std::string& placementName) {
    Log::Info("[MaxRewardedAdModuleImplementor - ShowVideo] " + RewardedId());
    // Must be cleared before each show. A true left from the last video would swallow the Skip of
    // one that is closed early.
    isWatched = false;
    sdk.ShowVideo(RewardedId(), placementName);
}

void MaxRewardedAdModuleImplementor::LogRevenue(double revenue) {
    Log::Info(Format("---> Rewarded1 revenue {0}", revenue));
}

}  // namespace Ads
