#include "ads/crosspromo/sources/InterstitialAdSource.h"

#include "ads/crosspromo/CrossPromoDebug.h"
#include "ads/crosspromo/CrossPromoService.h"
#include "ads/crosspromo/CrossPromoSettings.h"
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"
#include "engine/app/Application.h"
#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace CrossPromo {

Task<std::shared_ptr<InterstitialAdContent>> InterstitialAdSource::LoadAdContentAsync(RecordPointer record,
                                                                                      ContentProvider& cache,
                                                                                      CancellationSignal signal) {
    const bool isPortrait = Application::ScreenSize().y > Application::ScreenSize().x;
    const std::string videoUrl = isPortrait ? record->VideoPortraitUrl() : record->VideoLandscapeUrl();
    const std::string pageUrl = isPortrait ? record->PlayableAdPortraitUrl() : record->PlayableAdLandscapeUrl();
    const std::string bannerUrl = isPortrait ? record->BannerPortraitUrl() : record->BannerLandscapeUrl();

    const ContentFile video = co_await FetchAsync(videoUrl, "mp4", cache, signal);
    const ContentFile page = co_await FetchAsync(pageUrl, "html", cache, signal);
    const ContentFile banner = co_await FetchAsync(bannerUrl, "jpg", cache, signal);
    if (!video && !page && !banner) co_return nullptr;
    co_return std::make_shared<InterstitialAdContent>(record, video, page, banner);
}

void InterstitialAdSource::ShowAdContent(const std::string& placement, const ContentPointer& content) {
    CrossPromoDebug::Log(CrossPromoDebug::Tags::Interstitial,
                         "Show interstitial '" + content->AdData().PromotionName() + "'");
    content->SetPlacement(placement);
    const InterstitialViewControllerBase* original =
        viewTemplate ? viewTemplate : InternalSettings::Instance().Controller();
    if (!original) throw Error("The interstitial template is missing. It must be set in the InternalSettings asset.");

    InterstitialViewControllerBase& view = Instantiate(*original);
    view.Owner().KeepAcrossScenes();
    try {
        view.ShowAd(content);
    } catch (...) {
        view.Owner().Destroy();  // half made, it would cover the game and have no button
        throw;
    }
    CrossPromoService::Instance().ReloadWaterfall();
}

}  // namespace CrossPromo
