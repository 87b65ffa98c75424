#include "ads/mediation/XqMaxSettings.h"

#include <algorithm>

using namespace Engine;

namespace Ads {

void XqMaxSettings::Describe(Describer<XqMaxSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("SdkKey", &XqMaxSettings::SdkKey);
    type.Field("AmazonAppId", &XqMaxSettings::AmazonAppId);
    type.Field("IsBannerEnabled", &XqMaxSettings::IsBannerEnabled);
    type.Field("BannerId", &XqMaxSettings::BannerId);
    type.Field("AmazonBannerSlotId", &XqMaxSettings::AmazonBannerSlotId);
    type.Field("IsInterstitialEnabled", &XqMaxSettings::IsInterstitialEnabled);
    type.Field("InterstitialId", &XqMaxSettings::InterstitialId);
    type.Field("AmazonInterstitialSlotId", &XqMaxSettings::AmazonInterstitialSlotId);
    type.Field("IsRewardedEnabled", &XqMaxSettings::IsRewardedEnabled);
    type.Field("RewardedId", &XqMaxSettings::RewardedId);
    type.Field("AmazonRewardedSlotId", &XqMaxSettings::AmazonRewardedSlotId);
    type.Field("BannerPosition", &XqMaxSettings::BannerPosition);
    type.Field("PhoneBannerWidth", &XqMaxSettings::PhoneBannerWidth);
    type.Field("TabletBannerWidth", &XqMaxSettings::TabletBannerWidth);
    type.Field("EnableAdaptiveBanners", &XqMaxSettings::EnableAdaptiveBanners);
    type.Field("ForceBanners", &XqMaxSettings::ForceBanners);
    type.Field("ShouldStopAutoRefreshOnAdExpand", &XqMaxSettings::ShouldStopAutoRefreshOnAdExpand);
    type.Field("IsLduModeEnabled", &XqMaxSettings::IsLduModeEnabled);
    type.Field("IsNonDefaultAdaptersInUse", &XqMaxSettings::IsNonDefaultAdaptersInUse);
    type.Field("AdaptersOverride", &XqMaxSettings::AdaptersOverride);
    type.Field("ConsentApiClasses", &XqMaxSettings::ConsentApiClasses);
}
ENGINE_REGISTER(XqMaxSettings);

const std::vector<std::string>& XqMaxSettings::DefaultAdapters() {
    static const std::vector<std::string> adapters = {
        "ByteDanceAdapter", "FacebookAdapter",  "FyberAdapter",        "GoogleAdapter",   "IronSourceAdapter",
        "MintegralAdapter", "EngineAdsAdapter", "VungleAdapter",       "AdColonyAdapter", "GoogleAdManagerAdapter",
        "HyprMXAdapter",    "InMobiAdapter",    "OguryPresageAdapter",
    };
    return adapters;
}

const std::vector<std::string>& XqMaxSettings::EnabledAdapters() const {
    return IsNonDefaultAdaptersInUse ? AdaptersOverride : DefaultAdapters();
}

bool XqMaxSettings::IsAdapterEnabled(const std::string& adapterName) {
    return DoesInstanceExist() && std::ranges::count(Instance().EnabledAdapters(), adapterName) > 0;
}

}  // namespace Ads
