#include "services/ads/CustomAdvertisingAbTestData.h"

namespace Tambrel {

void CustomAdvertisingAbTestData::Describe(Engine::Describer<CustomAdvertisingAbTestData>& type) {
    type.Base<DefaultAdvertisingTestData>();
}
ENGINE_REGISTER(CustomAdvertisingAbTestData);

CustomAdvertisingAbTestData::CustomAdvertisingAbTestData() {
    minLevelForBannerShowing = 1;
    minLevelForInterstitialShowing = 1;
}

}  // namespace Tambrel
