/*
 * Translates the kit's requests into a module and a placement for the advertising manager.
 * Interstitials share one helper that first asks whether the placement is available, while the
 * reward video goes straight to the manager. When there is no manager, the answer is NotAvailable
 * at once, so callers needn't know whether the game has ads.
 */
#include "kit/ads/UiAdsController.h"

#include "framework/services/Services.h"
#include "framework/startup/InitQueueService.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void UiAdsController::Describe(Describer<UiAdsController>& type) { InitQueueService<IUiAdsController>(type, 5); }
ENGINE_REGISTER(UiAdsController);

void UiAdsController::TryShowGalleryScreenShowInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::GalleryOpen, onResult);
}

void UiAdsController::TryShowGalleryScreenHideInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::GalleryClose, onResult);
}

void UiAdsController::TryShowSettingsScreenShowInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::SettingsOpen, onResult);
}

void UiAdsController::TryShowSettingsScreenHideInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::SettingsClose, onResult);
}

void UiAdsController::TryShowInGameRestartInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::InGameRestart, onResult);
}

void UiAdsController::TryShowResultFailInterstitial(OnResult onResult) {
    // Failing and winning use the same placement, so the manager can't tell them apart by it.
    TryShowInterstitial(AdPlacementType::AfterResult, onResult);
}

void UiAdsController::TryShowResultWinInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::AfterResult, onResult);
}

void UiAdsController::TryShowNineChestInterstitial(OnResult onResult) {
    TryShowInterstitial(AdPlacementType::NineChests, onResult);
}

void UiAdsController::TryShowResultRewardVideo(OnResult onResult) {
    IAdvertisingManager* ads = AdvertisingManager();
    if (!ads) return onResult(AdActionResultType::NotAvailable);
    // Shares AfterResult with the interstitials but differs in its module. Availability isn't
    // asked first; the manager gets the callback and the request as they are.
    ads->TryShowAdByModule(AdModule::RewardedVideo, AdPlacementType::AfterResult, onResult);
}

void UiAdsController::TryShowInterstitial(const std::string& placement, const OnResult& onResult) {
    IAdvertisingManager* ads = AdvertisingManager();
    // The null test has to come first, as the second half calls the manager. From here the
    // callback is the manager's to answer.
    if (ads && ads->IsAdModuleByPlacementAvailable(AdModule::Interstitial, placement)) {
        ads->TryShowAdByModule(AdModule::Interstitial, placement, onResult);
    } else {
        // A screen may be waiting for the result before it goes on, so a refusal has to be
        // reported as well.
        onResult(AdActionResultType::NotAvailable);
    }
}

IAdvertisingManager* UiAdsController::AdvertisingManager() {
    // A manager given to the constructor is used as it is, without asking `Services`. Otherwise
    // the lookup repeats until it finds one, and the pointer is then kept for good, so the manager
    // must live as long as this controller.
    if (!advertisingManager) advertisingManager = Services::AdvertisingManager();
    return advertisingManager;
}

}  // namespace Kit
