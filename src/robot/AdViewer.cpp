#include "robot/AdViewer.h"

#include "ads/crosspromo/CrossPromoService.h"
#include "ads/crosspromo/sources/IAdSource.h"
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"
#include "desktop/ads/HouseAdViews.h"
#include "desktop/ads/HouseAdsSdk.h"
#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/ClipArea.h"
#include "engine/drawing/Camera.h"
#include "engine/loop/Time.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"
#include "framework/contracts/Advertising.h"
#include "framework/services/Services.h"

using namespace Engine;

namespace Tambrel {

namespace {

// In pixels; empty when no camera shows it.
Rect PixelsOfArea(const RectTransform& area) {
    Canvas* canvas = Canvas::Above(area);
    const Camera* camera = canvas ? canvas->ShownBy() : nullptr;
    if (!camera) return {};
    const Vector2 a(camera->WorldToScreen(area.PointToWorld({area.Area().min, 0})));
    const Vector2 b(camera->WorldToScreen(area.PointToWorld({area.Area().max, 0})));
    return {glm::min(a, b), glm::max(a, b)};
}

Rect VisiblePixelsOf(const Component& widget) {
    const RectTransform* area = RectTransform::From(&widget.Pose());
    if (!area || !widget.Enabled()) return {};
    for (const CanvasGroup* group : widget.Owner().GetAllAbove<CanvasGroup>()) {
        if (group->alpha <= 0) return {};
    }
    Rect pixels = PixelsOfArea(*area);
    for (const ClipArea* clip : widget.Owner().GetAllAbove<ClipArea>()) {
        pixels = pixels.Shared(PixelsOfArea(RectTransform::Of(*clip)));
    }
    return pixels;
}

const CrossPromo::InterstitialViewControllerBase* ShownPromotion() {
    const auto* source = CrossPromo::CrossPromoService::Instance().GetAdSource(CrossPromo::AdType::Interstitial);
    return source && source->IsShowing() ? SceneObject::FindFirst<CrossPromo::InterstitialViewControllerBase>()
                                         : nullptr;
}

}  // namespace

AdViewer::AdViewer(GameWatcher::Notice notice, unsigned seed)
    : notice(std::move(notice)), sdk(Services::GetRequiredService<Desktop::HouseAdsSdk>()), chance(seed) {}

bool AdViewer::IsGameCovered() const { return sdk.ShownAd() || sdk.ShownConsentWindow() || ShownPromotion(); }

void AdViewer::Look() {
    if (!isListening) ListenToManager();

    const bool isAsked = sdk.ShownConsentWindow();
    if (isAsked && !wasAsked) notice("ConsentAsked", {}, false);
    wasAsked = isAsked;

    if (sdk.ShownAd() && sdk.ShownAd() != ad.Get()) {
        ad = sdk.ShownAd();
        adSince = Time::SinceLaunch();
        isBored = chance.Int(0, 4) == 0;
    }

    const Desktop::HouseBanner* banner = sdk.ShownBanner();
    if (!banner || IsGameCovered() || Time::SinceLaunch() < nextBannerLook) return;
    nextBannerLook = Time::SinceLaunch() + 0.4;
    LookUnderBanner(banner->Strip());
}

void AdViewer::ListenToManager() {
    IAdvertisingManager* ads = Services::AdvertisingManager();
    if (!ads) return;
    isListening = true;
    subscriptions.Add(ads->OnAdShow(), [this](AdModule module, AdActionResultType result) {
        if (result != AdActionResultType::Success) notice(NameOf(module) + "Failed", {}, false);
        // The times before the lines are the game's, which slow motion shortens.
        if (module != AdModule::Interstitial || !lastClose) return;
        notice("SinceLastAd", Format("{0:F1} real seconds", Time::SinceLaunch() - *lastClose), false);
    });
    subscriptions.Add(ads->OnAdHide(), [this](AdModule module, AdActionResultType result) {
        notice(NameOf(module) + "Closed", NameOf(result), module == AdModule::Banner);
        if (module != AdModule::Banner) lastClose = Time::SinceLaunch();
    });
}

Button* AdViewer::ChooseButton(bool maySkip) {
    if (const Desktop::HouseConsentWindow* window = sdk.ShownConsentWindow()) return &window->ButtonFor(true);
    if (const auto* promotion = ShownPromotion()) return promotion->ShownButton();
    if (!ad || Time::SinceLaunch() < adSince + 1) return nullptr;
    return maySkip && isBored && ad->SkipButton() ? ad->SkipButton() : ad->CloseButton();
}

void AdViewer::LookUnderBanner(const RectTransform& banner) {
    std::vector<const Component*> widgets;
    for (const Label* label : SceneObject::FindAll<Label>()) {
        if (!label->Text().empty() && label->colour.a > 0) widgets.push_back(label);
    }
    for (const Button* button : SceneObject::FindAll<Button>()) widgets.push_back(button);

    constexpr int looksOfRest = 3;  // what only flies past isn't hidden
    const Rect covered = PixelsOfArea(banner);
    std::map<std::string, int> looks;
    for (const Component* widget : widgets) {
        const Rect pixels = VisiblePixelsOf(*widget);
        const Vector2 overlap = pixels.Shared(covered).Size();
        const bool isBackdrop = pixels.Height() > Application::ScreenSize().y / 2;
        if (overlap.x < 1 || overlap.y < 1 || isBackdrop || widget->GetAbove<Desktop::HouseView>()) continue;
        const std::string path = widget->Owner().Path();
        looks[path] = looksUnderBanner[path] + 1;
        if (looks[path] >= looksOfRest && hiddenByBanner.insert(path).second) notice("under the banner", path, false);
    }
    looksUnderBanner = std::move(looks);
}

}  // namespace Tambrel
