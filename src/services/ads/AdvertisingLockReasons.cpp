#include "services/ads/AdvertisingLockReasons.h"

#include "framework/contracts/Advertising.h"
#include "framework/services/Services.h"

namespace Tambrel {

void AdvertisingLockReasons::SetLockedForRateUs(bool isLocked) {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    if (!ads) return;
    if (isLocked) ads->LockAd(AdModule::Interstitial, InterstitialLockRateUs);
    else ads->UnlockAd(AdModule::Interstitial, InterstitialLockRateUs);
}

}  // namespace Tambrel
