#pragma once
#include "ads/AdTypes.h"

namespace Ads {

struct MediationAd;

class MaxUtils {
public:
    static void Initialize();  // before the SDK starts

    // What is known about a paid impression, as the JSON object of texts that the analytics back ends expect.
    static std::string GetRevenueInfo(AdModule adModule, const MediationAd& adInfo);
};

}  // namespace Ads
