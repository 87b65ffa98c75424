#include "services/ads/RewardedVideoPlacements.h"

#include "framework/contracts/Advertising.h"
#include "framework/services/Services.h"

namespace Tambrel::RewardedVideoPlacements {

bool IsOffered(const char* placement) {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    return ads && ads->GetPlacementSettings(placement).showAdsState != RewardedVideoShowingAdsState::None;
}

}  // namespace Tambrel::RewardedVideoPlacements
