#include "ads/mediation/XqMaxSettings.h"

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
