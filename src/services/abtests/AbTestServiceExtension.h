#pragma once
#include "framework/contracts/Advertising.h"
#include "services/abtests/AbTestData.h"

// The game's own objects among those that the A/B service has filled. An error until it is ready.
namespace Tambrel::AbTestServiceExtension {

// The same object as AbTestData::Instance().
inline AbTestData& GetAbTestData(IAbTestService& service) { return service.GetTestData<AbTestData>(); }

inline IAbTestRewardSettingsData& GetRewardedVideoSettingsData(IAbTestService& service) {
    return service.GetTestData<IAbTestRewardSettingsData>();
}

}  // namespace Tambrel::AbTestServiceExtension
