#include "services/ads/AdPlacements.h"

#include "engine/text/Format.h"
#include "framework/contracts/Advertising.h"
#include "framework/services/Services.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel::RewardedVideoPlacements {

bool IsOffered(const char* placement) {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    return ads && ads->GetPlacementSettings(placement).showAdsState != RewardedVideoShowingAdsState::None;
}

}  // namespace Tambrel::RewardedVideoPlacements

namespace Tambrel::RewardedVideoRewards {

std::string GetWithTicketsCount(int count) { return Engine::Format("{0}_{1}", Tickets, count); }

std::string GetWithInventoryItem(const InventoryItem& item) { return item.ToString(); }

std::string GetWithFunFairItemVariant(const std::string& itemId, const std::string& variantId) {
    return Engine::Format("{0}_{1}_{2}", FunFair, itemId, variantId);
}

}  // namespace Tambrel::RewardedVideoRewards

namespace Tambrel {

void AdvertisingLockReasons::SetLockedForRateUs(bool isLocked) {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    if (!ads) return;
    if (isLocked) ads->LockAd(AdModule::Interstitial, InterstitialLockRateUs);
    else ads->UnlockAd(AdModule::Interstitial, InterstitialLockRateUs);
}

}  // namespace Tambrel
