#pragma once
#include "ads/crosspromo/api/IAdSourcesConfigurationContext.h"
#include "ads/crosspromo/sources/AdImpressionWaterfall.h"
#include "engine/describe/Class.h"

// A simpler format than the server's, for trying ads by hand:
//
//     {"adSources": {"interstitial": {"waterfall": {"items": [{"AppId": …, "BannerPortraitUrl": …}]}},
//                    "inGameVideo":  {"waterfall": {"items": [{"AppId": …, "AdUrl": …}]}}}}
namespace CrossPromo::Test {

struct InterstitialAdData final : PlainInterstitialAdData {
    static void Describe(Engine::Describer<InterstitialAdData>& type);

    std::string DeepLink() const override { return appId; }
};

struct InGameVideoAdData final : PlainAdData<IInGameVideoAdData> {
    static void Describe(Engine::Describer<InGameVideoAdData>& type);

    std::string AdUrl() const { return adUrl; }
    std::string VideoPortraitUrl() const override { return adUrl; }
    std::string VideoLandscapeUrl() const override { return adUrl; }
    std::string DeepLink() const override { return appId; }
    std::string ContentName() const { return portraitContentName; }

    std::string adUrl;
};

// Its queues keep the order of the text.
template <class Interface, class Record>
class ListedAdSourceConfiguration final : public IAdSourceConfiguration<Interface> {
public:
    explicit ListedAdSourceConfiguration(const std::vector<Record>& records) {
        for (const Record& record : records) adData.push_back(std::make_shared<Record>(record));
    }

    std::unique_ptr<IAdImpressionQueue<Interface>> CreateAdImpressionQueue() override {
        return std::make_unique<AdImpressionWaterfall<Interface>>(adData);
    }

private:
    typename IAdImpressionQueue<Interface>::Records adData;
};
using InterstitialAdSourceConfiguration = ListedAdSourceConfiguration<IInterstitialAdData, InterstitialAdData>;
using InGameVideoAdSourceConfiguration = ListedAdSourceConfiguration<IInGameVideoAdData, InGameVideoAdData>;

struct AdSourcesTestConfiguration final : IAdSourcesConfigurationContext {
    explicit AdSourcesTestConfiguration(std::string_view json);  // a FormatError when it can't be read
};

}  // namespace CrossPromo::Test
