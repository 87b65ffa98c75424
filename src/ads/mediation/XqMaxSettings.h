#pragma once
#include "ads/mediation/IMediationSdk.h"
#include "framework/singletons/AssetSingleton.h"

namespace Ads {

// The game's account with the mediation: XqMaxSettings.yaml. A format without an ad unit id isn't offered.
class XqMaxSettings final : public Tambrel::AssetSingleton<XqMaxSettings> {
public:
    static void Describe(Engine::Describer<XqMaxSettings>& type);

    static const std::vector<std::string>& DefaultAdapters();
    const std::vector<std::string>& EnabledAdapters() const;       // one for each ad network
    static bool IsAdapterEnabled(const std::string& adapterName);  // false without the file

    std::string SdkKey;
    std::string AmazonAppId;

    bool IsBannerEnabled = true;
    std::string BannerId, AmazonBannerSlotId;
    bool IsInterstitialEnabled = true;
    std::string InterstitialId, AmazonInterstitialSlotId;
    bool IsRewardedEnabled = true;
    std::string RewardedId, AmazonRewardedSlotId;

    MediationBannerPosition BannerPosition = MediationBannerPosition::BottomCenter;
    int PhoneBannerWidth = 320;  // points; 0 leaves it to the SDK
    int TabletBannerWidth = 728;
    // Adaptive banners are sized based on device width for positions that stretch full width (TopCenter and
    // BottomCenter).
    bool EnableAdaptiveBanners = false;
    bool ForceBanners = false;  // Showing banners instead of leader on tablets
    bool ShouldStopAutoRefreshOnAdExpand = true;

    bool IsLduModeEnabled = true;  // Facebook Limited Data Use mode
    bool IsNonDefaultAdaptersInUse = false;
    std::vector<std::string> AdaptersOverride;
    std::vector<std::string> ConsentApiClasses;  // who is told whether the player consents
};

}  // namespace Ads
