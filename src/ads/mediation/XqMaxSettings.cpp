/*
 * Describes the mediation settings to the engine, checks their consent list and answers which ad
 * networks are in use. The content rule is added while static variables are initialized, before
 * any settings are looked at. Adapter questions go through EnabledAdapters, which picks between
 * the built-in list and the asset's own.
 */
#include "ads/mediation/XqMaxSettings.h"

#include "analytics/attribution/XqAdjustManager.h"
#include "analytics/firebase/FirebaseManager.h"
#include "engine/resources/ContentCheck.h"

#include <algorithm>

using namespace Engine;

namespace Ads {

void XqMaxSettings::Describe(Describer<XqMaxSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(XqMaxSettings, SdkKey, AmazonAppId, IsBannerEnabled, BannerId, AmazonBannerSlotId,
                  IsInterstitialEnabled, InterstitialId, AmazonInterstitialSlotId, IsRewardedEnabled, RewardedId,
                  AmazonRewardedSlotId, BannerPosition, PhoneBannerWidth, TabletBannerWidth, EnableAdaptiveBanners,
                  ForceBanners, ShouldStopAutoRefreshOnAdExpand, IsLduModeEnabled, IsNonDefaultAdaptersInUse,
                  AdaptersOverride, ConsentApiClasses);
}
ENGINE_REGISTER(XqMaxSettings);

// These two end the game when they start without having heard whether the player consents.
static const bool isChecked = ContentCheck::AddVitalRule([](const Asset& asset, const ContentCheck::Report& report) {
    const auto* settings = dynamic_cast<const XqMaxSettings*>(&asset);
    // The rule is handed assets of other kinds too, and those pass without a report.
    if (!settings) return;
    for (const Class* type : {&ClassOf<Analytics::XqAdjustManager>(), &ClassOf<Analytics::FirebaseManager>()}) {
        // Names are resolved to classes and compared as such, so an entry that names no known
        // class doesn't count as a match. Each missing class gets its own report.
        const auto isNamed = [type](const std::string& name) { return Class::Find(name) == type; };
        if (std::ranges::none_of(settings->ConsentApiClasses, isNamed))
            report("", "ConsentApiClasses", type->FullName() + " is missing.");
    }
});

const std::vector<std::string>& XqMaxSettings::DefaultAdapters() {
    static const std::vector<std::string> adapters = {
        "ByteDanceAdapter", "FacebookAdapter",  "FyberAdapter",        "GoogleAdapter",   "IronSourceAdapter",
        "MintegralAdapter", "EngineAdsAdapter", "VungleAdapter",       "AdColonyAdapter", "GoogleAdManagerAdapter",
        "HyprMXAdapter",    "InMobiAdapter",    "OguryPresageAdapter",
    };
    return adapters;
}

const std::vector<std::string>& XqMaxSettings::EnabledAdapters() const {
    // The override replaces the default list and isn't added to it. With the flag on and an empty
    // override, no adapter is enabled.
    return IsNonDefaultAdaptersInUse ? AdaptersOverride : DefaultAdapters();
}

bool XqMaxSettings::IsAdapterEnabled(const std::string& adapterName) {
    // The existence test has to come first, so that Instance() is only reached when there is one.
    // The name must match an entry exactly, including case.
    return DoesInstanceExist() && std::ranges::count(Instance().EnabledAdapters(), adapterName) > 0;
}

}  // namespace Ads
