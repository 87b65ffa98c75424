#include "desktop/ads/HouseAdsSdk.h"

#include "desktop/ads/HouseAdViews.h"
#include "desktop/ads/HouseAdsSettings.h"
#include "desktop/plugins/SystemLayer.h"
#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "engine/resources/Resources.h"
#include "engine/text/Format.h"
#include "framework/services/Services.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using Ads::MediationAd;
using Ads::MediationError;
using Ads::MediationEvents;

namespace Desktop {

namespace {

constexpr const char* houseViews = "Prefabs/HouseAds/";

constexpr const char* houseConsentKey = "house_ads_consent";

// Null when the template is missing.
template <class View>
View* OpenHouseView(const std::string& name) {
    try {
        return &ShowOverGame<View>(houseViews + name);
    } catch (const InvalidOperation& error) {
        Log::Error(error.what());
        return nullptr;
    }
}

template <class View>
View* IfShown(const Ref<View>& view) {
    return view && view->IsActiveAndEnabled() ? view.Get() : nullptr;
}

bool HasTabletShape() {
    const Vector2 screen = Application::ScreenSize();
    return screen.x > screen.y * 0.72f;  // from about 3:4 on
}

}  // namespace

void HouseAdsSdk::Install() {
    Tambrel::Services::Container()
        .CreateService<HouseAdsSdk>()
        .BindTo<HouseAdsSdk>()
        .BindTo<IMediationSdk>()
        .BindTo<ISocialAdsSdk>()
        .AsSingleton();
}

HouseAdsSdk::HouseAdsSdk() : isTablet(HasTabletShape()), chance(Run::Settings()->seed) {}

HouseBanner* HouseAdsSdk::ShownBanner() const { return IfShown(banner.view); }
HouseFullScreenAd* HouseAdsSdk::ShownAd() const { return IfShown(fullScreenAd); }
HouseConsentWindow* HouseAdsSdk::ShownConsentWindow() const { return IfShown(consentWindow); }

void HouseAdsSdk::Start() {
    hasStarted = true;
    started.Raise(Configuration());
}

Ads::MediationConfiguration HouseAdsSdk::Configuration() const {
    const HouseAdsSettings& settings = HouseAdsSettings::Instance();
    return {settings.geography, settings.countryCode};
}

void HouseAdsSdk::ShowDebugger() {
    const auto said = [](std::optional<bool> answer) { return !answer ? "unknown" : *answer ? "yes" : "no"; };
    Log::Info(Format("House ads. Started: {0}; key: {1}; consent: {2}; window's answer: {3}; keywords: {4}; data: {5}",
                     said(hasStarted), said(hasKey), said(userConsent), said(ConsentForVendor(0)), Join(keywords, ", "),
                     Join(dataOptions, ", ")));
}

// Consent

void HouseAdsSdk::ShowConsentWindow(OnWindowClosed onClosed) {
    if (ShownConsentWindow()) return onClosed(MediationError{"The consent window is open already."});
    consentWindow = OpenHouseView<HouseConsentWindow>("ConsentWindow");
    if (!consentWindow) return onClosed(MediationError{"There is no consent window."});
    consentWindow->Answered.Add([onClosed](bool consents) {
        Tambrel::CustomPrefs::SetBool(houseConsentKey, consents);
        onClosed(std::nullopt);
    });
}

std::optional<bool> HouseAdsSdk::ConsentForVendor(int) const {
    if (!Tambrel::CustomPrefs::HasKey(houseConsentKey)) return std::nullopt;
    return Tambrel::CustomPrefs::GetBool(houseConsentKey);
}

// All formats

std::optional<MediationError> HouseAdsSdk::TryToLoad() {
    if (!hasStarted || !hasKey) return MediationError{"Not started", "no key, or no start"};
    if (Fails(HouseAdsSettings::Instance().loadFailureShare)) return MediationError{"No fill", "the house has no ad"};
    return std::nullopt;
}

MediationAd HouseAdsSdk::DescribeAd(const MediationEvents& format, Text unitId) const {
    const HouseAdsSettings& settings = HouseAdsSettings::Instance();
    const auto [name, revenue] = &format == &banners  ? std::pair("Banner", settings.bannerRevenue)
                                 : &format == &videos ? std::pair("Video", settings.videoRevenue)
                                                      : std::pair("Interstitial", settings.interstitialRevenue);
    return {.unitId = unitId,
            .creativeId = name,
            .networkName = "House",
            .networkPlacement = "house_" + ToLower(name),
            .waterfallName = "Default",
            .revenue = revenue};
}

// Full-screen ads

void HouseAdsSdk::Load(MediationEvents& format, Text unitId) {
    later.AfterRealTime(HouseAdsSettings::Instance().loadSeconds, [this, &format, unitId] {
        if (const auto error = TryToLoad()) return format.loadFailed.Raise(unitId, *error);
        loadedAds.insert({&format, unitId});
        const MediationAd ad = DescribeAd(format, unitId);
        // An ad that is loaded opens at once.
        if (const auto view = Resources::Load<Template>(houseViews + *ad.creativeId)) view->StayLoaded();
        format.loaded.Raise(ad);
    });
}

void HouseAdsSdk::Show(MediationEvents& format, Text unitId, Text placement) {
    const auto fail = [&](const char* why) {
        later.NextFrame([&format, unitId, why] { format.displayFailed.Raise(unitId, {why}); });
    };
    if (ShownAd()) return fail("Another ad is showing");
    if (!loadedAds.erase({&format, unitId})) return fail("No ad is loaded");
    if (Fails(HouseAdsSettings::Instance().showFailureShare)) return fail("The ad could not be displayed");

    MediationAd ad = DescribeAd(format, unitId);
    ad.placement = placement;
    fullScreenAd = OpenHouseView<HouseFullScreenAd>(*ad.creativeId);
    if (!fullScreenAd) return fail("The ad is missing");

    fullScreenAd->Displayed.Add([&format, ad] {
        format.displayed.Raise(ad);
        format.revenuePaid.Raise(ad);
    });
    fullScreenAd->Clicked.Add([&format, ad] { format.clicked.Raise(ad); });
    fullScreenAd->Closed.Add([this, &format, ad](bool isWatched) {
        if (isWatched && &format == &videos) format.rewarded.Raise(ad);
        format.hidden.Raise(ad);
    });
}

// The banner

void HouseAdsSdk::CreateBanner(Text unitId, Ads::MediationBannerPosition position) {
    banner.unitId = unitId;
    banner.position = position;
    banner.loads.Cancel();
    banner.loads.AfterRealTime(HouseAdsSettings::Instance().loadSeconds, {this, &HouseAdsSdk::LoadBanner});
}

void HouseAdsSdk::LoadBanner() {
    if (const auto error = TryToLoad()) return banners.loadFailed.Raise(banner.unitId, *error);
    banner.isLoaded = true;
    banner.isPaid = false;
    banner.loads.AfterRealTime(HouseAdsSettings::Instance().bannerRefreshSeconds, {this, &HouseAdsSdk::LoadBanner});
    UpdateBanner();
    banners.loaded.Raise(DescribeAd(banners, banner.unitId));
}

void HouseAdsSdk::ShowBanner(Text) {
    banner.isWanted = true;
    UpdateBanner();
}

void HouseAdsSdk::HideBanner(Text) {
    banner.isWanted = false;
    UpdateBanner();
}

void HouseAdsSdk::UpdateBanner() {
    const bool isShown = banner.isWanted && banner.isLoaded;
    if (isShown && !banner.view) {
        banner.view = OpenHouseView<HouseBanner>("Banner");
        if (banner.view)
            banner.view->Clicked().Add([this] { banners.clicked.Raise(DescribeAd(banners, banner.unitId)); });
    }
    if (!banner.view) return;
    banner.view->Owner().SetActive(isShown);
    if (!isShown) return;

    // A phone is 360 points wide, a tablet 1024 high.
    const float unitsPerPoint = IsTablet() ? 1920.0f / 1024 : 1080.0f / 360;
    const Vector2 points(banner.switches["adaptive_banner"] ? 0 : banner.width,
                         IsTablet() && !banner.switches["force_banner"] ? 90 : 50);
    banner.view->Place(banner.position, points * unitsPerPoint);
    if (!std::exchange(banner.isPaid, true)) {
        later.NextFrame([this] { banners.revenuePaid.Raise(DescribeAd(banners, banner.unitId)); });
    }
}

}  // namespace Desktop
