#pragma once
#include "framework/contracts/Advertising.h"

namespace Tambrel {

// No ads: nothing is offered for a video except the second try against a boss, and that video is watched in a second.
class NoAdvertisingManager : public IAdvertisingManager {
public:
    static void Describe(Engine::Describer<NoAdvertisingManager>& type);
    NoAdvertisingManager();

    Engine::Event<InitializationStatus>& OnInitialized() override { return initialized; }
    Engine::Event<AdModule, AdActionResultType>& OnAdRespond() override { return adRespond; }
    Engine::Event<AdModule, AdActionResultType>& OnAdShow() override { return adShow; }
    Engine::Event<AdModule, AdActionResultType>& OnAdHide() override { return adHide; }
    Engine::Event<AdModule>& OnAdClick() override { return adClick; }

    void TryShowAdByModule(AdModule module, const std::string& placement, OnResult onResult) override;
    void TryHideAdByModule(AdModule module, OnResult onResult) override;
    bool IsAdModuleByPlacementAvailable(AdModule module, const std::string& placement, OnRefused onRefused) override;
    RewardedVideoPlacementSettings GetPlacementSettings(const std::string& placement) override;
    bool IsFullScreenAdShowing() const override { return false; }
    void Initialize(const std::vector<std::shared_ptr<IAdvertisingService>>&,
                    std::shared_ptr<IAdvertisingNecessaryInfo>,
                    const std::vector<std::shared_ptr<IAdvertisingAbTestData>>&,
                    const std::vector<AdAvailabilityParameter>&, const std::vector<AdPlacementModel>&) override {}
    bool InitializeRequested() const override { return true; }
    IAdvertisingService* GetService(const Engine::Class&) override { return nullptr; }
    void LockAd(AdModule, const std::string&) override {}
    void UnlockAd(AdModule, const std::string&) override {}
    void CreateInactivityTimer(std::function<bool()>) override {}

private:
    Engine::Event<InitializationStatus> initialized;
    Engine::Event<AdModule, AdActionResultType> adRespond, adShow, adHide;
    Engine::Event<AdModule> adClick;
};

}  // namespace Tambrel
