#pragma once
#include "ads/dummy/AdvertisingEditorSettings.h"
#include "ads/formats/IEventAds.h"

namespace Ads {

// Placeholders for ads, which need neither a network nor an SDK and never fail. Players never see them: the service
// says that it isn't supported, so the manager drops it.
class EditorAdvertisingServiceImplementor : public IAdvertisingService {
public:
    explicit EditorAdvertisingServiceImplementor(const AdvertisingEditorSettings& settings);  // they outlive it

    std::string ServiceName() const override { return "editor"; }
    bool IsSupportedByCurrentPlatform() const override { return false; }
    std::vector<Tambrel::IEventAds*> SupportedAdsModules() const override;

    Engine::Event<IInitializable&, InitializationStatus>& OnServiceInitialized() override { return initialized; }
    bool IsAsyncInitializationEnabled() const override { return true; }
    void PreInitialize() override {}
    void SetUserConsent(bool) override {}
    void Initialize() override;

private:
    std::unique_ptr<Tambrel::IEventAds> CreateModule(AdModule module, const AdvertisingEditorSettings& settings);

    Engine::Event<IInitializable&, InitializationStatus> initialized;
    std::vector<std::unique_ptr<Tambrel::IEventAds>> modules;
};

}  // namespace Ads
