#pragma once
#include "kit/ads/IUiAdsController.h"

namespace Kit {

// Gives each of the kit's requests its placement, and hands it to the advertising manager.
class UiAdsController final : public IUiAdsController {
public:
    static void Describe(Engine::Describer<UiAdsController>& type);

    UiAdsController() = default;  // takes the manager from `Services` when it is first needed
    explicit UiAdsController(Tambrel::IAdvertisingManager& manager) : advertisingManager(&manager) {}

    void TryShowGalleryScreenShowInterstitial(OnResult onResult = {}) override;
    void TryShowGalleryScreenHideInterstitial(OnResult onResult = {}) override;
    void TryShowSettingsScreenShowInterstitial(OnResult onResult = {}) override;
    void TryShowSettingsScreenHideInterstitial(OnResult onResult = {}) override;
    void TryShowInGameRestartInterstitial(OnResult onResult = {}) override;
    void TryShowResultFailInterstitial(OnResult onResult = {}) override;
    void TryShowResultWinInterstitial(OnResult onResult = {}) override;
    void TryShowNineChestInterstitial(OnResult onResult = {}) override;
    void TryShowResultRewardVideo(OnResult onResult = {}) override;
    void CustomUpdate(float) override {}

private:
    Tambrel::IAdvertisingManager* AdvertisingManager();
    void TryShowInterstitial(const std::string& placement, const OnResult& onResult);

    Tambrel::IAdvertisingManager* advertisingManager = nullptr;
};

}  // namespace Kit
