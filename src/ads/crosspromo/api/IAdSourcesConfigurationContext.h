#pragma once
#include "ads/crosspromo/AdImpression.h"
#include "ads/crosspromo/api/AdData.h"
#include "ads/crosspromo/sources/IAdImpressionQueue.h"

namespace CrossPromo {

// The records for one source.
template <class Record>
class IAdSourceConfiguration {
public:
    virtual ~IAdSourceConfiguration() = default;
    virtual std::unique_ptr<IAdImpressionQueue<Record>> CreateAdImpressionQueue() = 0;  // each begins anew
};
using IInterstitialAdSourceConfiguration = IAdSourceConfiguration<IInterstitialAdData>;
using IInGameVideoAdSourceConfiguration = IAdSourceConfiguration<IInGameVideoAdData>;

// What one answer of the server promotes.
struct IAdSourcesConfigurationContext {
    virtual ~IAdSourcesConfigurationContext() = default;

    std::vector<AdType> AffectedAdTypes;  // those that it has something for
    std::unique_ptr<IInterstitialAdSourceConfiguration> Interstitial;
    std::unique_ptr<IInGameVideoAdSourceConfiguration> InGameVideo;
};

}  // namespace CrossPromo
