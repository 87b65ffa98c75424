#pragma once
#include "ads/formats/ModuleImplementors.h"
#include "ads/mediation/MaxModule.h"

// The mediation's three formats. Their ids are read from XqMaxSettings whenever they are needed.
namespace Ads {

class MaxBannerModuleImplementor final : public BannerModuleImplementor, public MaxModule {
public:
    explicit MaxBannerModuleImplementor(IAdvertisingService& service);

    void LoadBanner();
    void ShowBanner(const std::string& placementName) override;
    void HideBanner() override;

    const std::string& BannerId() const;
    const std::string& AmazonSlotId() const;
    MediationBannerPosition BannerPosition() const;
    int BannerWidth() const;  // points
    int BannerHeight() const { return sdk.IsTablet() ? 90 : 50; }

private:
    void Load() override { LoadBanner(); }
    void SetAvailable(bool available) override { SetBannerAvailable(available); }
};

// Its close is always a Skip: there is nothing to earn.
class MaxInterstitialModuleImplementor final : public InterstitialModuleImplementor, public MaxModule {
public:
    explicit MaxInterstitialModuleImplementor(IAdvertisingService& service);

    void LoadInterstitial();
    void ShowInterstitial(const std::string& placementName) override;

    const std::string& InterstitialId() const;
    const std::string& AmazonSlotId() const;

private:
    void Load() override { LoadInterstitial(); }
    void SetAvailable(bool available) override { SetInterstitialAvailable(available); }
    void LogRevenue(double revenue) override;
};

// Reports one close for each video: Success as soon as the reward comes, or Skip when the video ends without one.
class MaxRewardedAdModuleImplementor final : public RewardedVideoModuleImplementor, public MaxModule {
public:
    explicit MaxRewardedAdModuleImplementor(IAdvertisingService& service);

    void LoadRewardedAd();
    void ShowVideo(const std::string& placementName) override;

    const std::string& RewardedId() const;
    const std::string& AmazonSlotId() const;

private:
    void Load() override { LoadRewardedAd(); }
    void SetAvailable(bool available) override { SetVideoAvailable(available); }
    void LogRevenue(double revenue) override;

    bool isWatched = false;
};

}  // namespace Ads
