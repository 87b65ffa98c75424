#include "framework/contracts/Advertising.h"

using namespace Engine;

namespace Tambrel {

void AbTestRvSettings::Describe(Describer<AbTestRvSettings>& type) {
    type.Field("RewardedMain", &AbTestRvSettings::RewardedMain);
    type.Field("RewardedLoop", &AbTestRvSettings::RewardedLoop);
    type.Field("RewardValue", &AbTestRvSettings::RewardValue);
}

void ICrossPromoAdvertisingAbTestData::Describe(Describer<ICrossPromoAdvertisingAbTestData>& type) {
    using Data = ICrossPromoAdvertisingAbTestData;
    type.Base<IAdvertisingAbTestData>();
    type.Field("xPromoIntersititalPresentationOffset", &Data::xPromoIntersititalPresentationOffset);
    type.Field("xPromoInterstitialMaxPerDay", &Data::xPromoInterstitialMaxPerDay);
    type.Field("xPromoFirstInterstitialShowNumber", &Data::xPromoFirstInterstitialShowNumber);
}

}  // namespace Tambrel
