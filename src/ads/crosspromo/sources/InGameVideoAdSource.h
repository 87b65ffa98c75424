#pragma once
#include "ads/crosspromo/sources/CommonAdSource.h"

namespace CrossPromo {

// Videos for the small windows in the game's screens. A window fetches its content; `ShowAd` is an error here.
class InGameVideoAdSource final : public CommonAdSource<IInGameVideoAdData, InGameVideoAdContent> {
public:
    std::string Identifier() const override { return "InGameVideo"; }
    CrossPromo::AdType AdType() const override { return CrossPromo::AdType::InGameVideo; }

    // Null when there is none, or another window has one.
    std::shared_ptr<InGameVideoAdContent> CheckoutAdContentToShowInternal(const std::string& placement) {
        return CheckoutAdContentToShow(placement, nullptr);
    }

private:
    IInGameVideoAdSourceConfiguration* ConfigurationIn(const IAdSourcesConfigurationContext& context) const override {
        return context.InGameVideo.get();
    }
    Engine::Task<ContentPointer> LoadAdContentAsync(RecordPointer record, ContentProvider& cache,
                                                    Engine::CancellationSignal signal) override;
    void ShowAdContent(const std::string& placement, const ContentPointer& content) override;
};

}  // namespace CrossPromo
