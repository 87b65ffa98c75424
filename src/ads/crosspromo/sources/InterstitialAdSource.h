#pragma once
#include "ads/crosspromo/sources/CommonAdSource.h"

namespace CrossPromo {

class InterstitialViewControllerBase;

// Full-screen ads: a video, a playable page and an end card, or some of these. Each show gets a view of its own.
class InterstitialAdSource final : public CommonAdSource<IInterstitialAdData, InterstitialAdContent> {
public:
    // Without a template it takes that of `InternalSettings`.
    explicit InterstitialAdSource(const InterstitialViewControllerBase* viewTemplate = nullptr)
        : viewTemplate(viewTemplate) {}

    std::string Identifier() const override { return "Interstitial"; }
    CrossPromo::AdType AdType() const override { return CrossPromo::AdType::Interstitial; }

private:
    IInterstitialAdSourceConfiguration* ConfigurationIn(const IAdSourcesConfigurationContext& context) const override {
        return context.Interstitial.get();
    }
    Engine::Task<ContentPointer> LoadAdContentAsync(RecordPointer record, ContentProvider& cache,
                                                    Engine::CancellationSignal signal) override;
    void ShowAdContent(const std::string& placement, const ContentPointer& content) override;

    const InterstitialViewControllerBase* viewTemplate;
};

}  // namespace CrossPromo
