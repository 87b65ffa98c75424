#pragma once
#include "ads/AdvertisingAbTestData.h"

namespace Tambrel {

// When this game shows ads, unless the manifest says otherwise: as the framework would, but the first level is free.
struct CustomAdvertisingAbTestData final : Ads::DefaultAdvertisingTestData {
    static void Describe(Engine::Describer<CustomAdvertisingAbTestData>& type);
    CustomAdvertisingAbTestData();
};

}  // namespace Tambrel
