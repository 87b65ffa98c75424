/*
 * Describes the advertising values that A/B data can carry, so that they are filled by name.
 */
#include "framework/contracts/Advertising.h"

using namespace Engine;

namespace Tambrel {

void AbTestRvSettings::Describe(Describer<AbTestRvSettings>& type) {
    ENGINE_FIELDS(AbTestRvSettings, RewardedMain, RewardedLoop, RewardValue);
}

void ICrossPromoAdvertisingAbTestData::Describe(Describer<ICrossPromoAdvertisingAbTestData>& type) {
    using Data = ICrossPromoAdvertisingAbTestData;
    // Without this base, GetTestData wouldn't find the object when asked for an
    // IAdvertisingAbTestData.
    type.Base<IAdvertisingAbTestData>();
    ENGINE_FIELDS(Data, xPromoIntersititalPresentationOffset, xPromoInterstitialMaxPerDay,
                  xPromoFirstInterstitialShowNumber);
}

}  // namespace Tambrel
