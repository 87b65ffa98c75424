#pragma once
#include "ads/AdTypes.h"

namespace Ads {

class MaxBannerModuleImplementor;
class MaxInterstitialModuleImplementor;
class MaxRewardedAdModuleImplementor;

// The paid ads, which come through the mediation SDK. MaxPrivacyService has started that before this one starts.
class MaxAdvertisingServiceImplementor final : public IAdvertisingService {
public:
    static void Describe(Engine::Describer<MaxAdvertisingServiceImplementor>& type) {
        type.Base<IAdvertisingService>();
    }

    MaxAdvertisingServiceImplementor();
    ~MaxAdvertisingServiceImplementor() override;

    std::string ServiceName() const override { return "max"; }
    bool IsSupportedByCurrentPlatform() const override { return true; }
    std::vector<Tambrel::IEventAds*> SupportedAdsModules() const override;

    Engine::Event<IInitializable&, InitializationStatus>& OnServiceInitialized() override { return initialized; }
    bool IsAsyncInitializationEnabled() const override { return false; }
    void PreInitialize() override {}
    void SetUserConsent(bool isConsentAvailable) override;
    void Initialize() override;
    void LoadAdsOnInitialization();

private:
    Engine::Event<IInitializable&, InitializationStatus> initialized;
    // Null for a format that the settings leave out.
    std::unique_ptr<MaxBannerModuleImplementor> bannerModuleImplementor;
    std::unique_ptr<MaxInterstitialModuleImplementor> interstitialModuleImplementor;
    std::unique_ptr<MaxRewardedAdModuleImplementor> rewardedAdModuleImplementor;
};

}  // namespace Ads
