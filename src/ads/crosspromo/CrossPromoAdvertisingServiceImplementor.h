#pragma once
#include "ads/crosspromo/AdImpression.h"
#include "ads/formats/ModuleImplementors.h"
#include "engine/core/Subscriptions.h"

namespace CrossPromo {

struct ICrossPromoAbTestData;

// The cross-promotion's interstitials in the advertising manager's words.
class CrossPromoPluginModuleImplementor final : public Ads::CrossPromoModuleImplementor {
public:
    explicit CrossPromoPluginModuleImplementor(Tambrel::IAdvertisingService& service);

    bool IsInterstitialAvailable() const override;
    void SetInterstitialAvailable(bool available) override;  // an error: only the source knows
    void ShowInterstitial() override;                        // one that can't be shown reports a display error

private:
    void OnAdAvailable(AdType adType);
    void OnAdStarted(AdType adType);
    void OnAdClosed(AdType adType, const AdImpressionResult& result);

    Engine::Subscriptions serviceEvents;
};

// Cross-promotion as one of the advertising manager's ad services. Without a server's address it skips its start; with
// one but without credentials it fails, and the game goes on.
class CrossPromoAdvertisingServiceImplementor final : public Tambrel::IAdvertisingService {
public:
    using GameData = std::shared_ptr<Tambrel::IAdvertisingNecessaryInfo>;
    using AbTestData = std::shared_ptr<ICrossPromoAbTestData>;

    CrossPromoAdvertisingServiceImplementor(GameData gameData, AbTestData abTestData);
    // The A/B data is asked for only when the service starts.
    CrossPromoAdvertisingServiceImplementor(GameData gameData, std::function<AbTestData()> getAbTestData);

    std::string ServiceName() const override { return "crosspromo"; }
    bool IsSupportedByCurrentPlatform() const override { return true; }
    std::vector<Tambrel::IEventAds*> SupportedAdsModules() const override { return {module.get()}; }

    Engine::Event<IInitializable&, Tambrel::InitializationStatus>& OnServiceInitialized() override {
        return initialized;
    }
    bool IsAsyncInitializationEnabled() const override { return false; }
    void PreInitialize() override {}
    void SetUserConsent(bool) override {}
    void Initialize() override;

    void ShowAd(AdType adType, const std::string& placement, ImpressionCallback callback);
    void ShowAd(AdType adType, ImpressionCallback callback);

private:
    Tambrel::InitializationStatus Start();

    GameData crossPromoGameData;
    std::function<AbTestData()> getCrossPromoAbTestData;
    std::unique_ptr<CrossPromoPluginModuleImplementor> module;
    Engine::Event<IInitializable&, Tambrel::InitializationStatus> initialized;
};

}  // namespace CrossPromo
