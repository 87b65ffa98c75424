#include "ads/dummy/BannerView.h"

#include "engine/app/Application.h"
#include "engine/canvas/RectTransform.h"
#include "engine/maths/Numbers.h"
#include "engine/text/Format.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Ads {

namespace {

Vector2 PointsOfBanner(const CustomBannerSettings& settings) {
    switch (settings.sizeType) {
        case BannerSizeType::BannerType_320x50: return {320, 50};
        case BannerSizeType::BannerType_300x250: return {300, 250};
        case BannerSizeType::BannerType_728x90: return {728, 90};
        case BannerSizeType::BannerType_160x600: return {160, 600};
        case BannerSizeType::BannerType_Custom: return settings.customBannerSize;
    }
    return Vector2(0);
}

std::optional<Vector2> AnchorOfBanner(BannerPosition position) {
    switch (position) {
        case BannerPosition::Top: return Vector2(0.5f, 1);
        case BannerPosition::Bottom: return Vector2(0.5f, 0);
        case BannerPosition::TopLeft: return Vector2(0, 1);
        case BannerPosition::TopRight: return Vector2(1, 1);
        case BannerPosition::BottomLeft: return Vector2(0, 0);
        case BannerPosition::BottomRight: return Vector2(1, 0);
    }
    return std::nullopt;
}

}  // namespace

void BannerView::Describe(Describer<BannerView>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BannerView, viewRect, viewText);
}
ENGINE_REGISTER(BannerView);

void BannerView::Show(const CustomBannerSettings& bannerSettings, const std::string& placementName) {
    const BannerViewSettings view = GetBannerSettings(bannerSettings);
    viewRect->SetAnchors(view.anchor, view.anchor);
    viewRect->SetOffsets(view.positionShift, view.positionShift);
    viewRect->SetSize(view.size);
    viewText->SetText(Format(bannerDescription, placementName));
    Owner().SetActive(true);
}

void BannerView::Hide() { Owner().SetActive(false); }
bool BannerView::IsShowing() const { return Owner().IsActiveSelf(); }

int BannerView::GetBannerSizeMultiplier(int dpi) { return Round(dpi / 160.0); }

BannerView::BannerViewSettings BannerView::GetBannerSettings(const CustomBannerSettings& bannerSettings) {
    const auto pixelsPerPoint = static_cast<float>(GetBannerSizeMultiplier(bannerSettings.CurrentDeviceDPI()));
    BannerViewSettings view{.size = PointsOfBanner(bannerSettings) * pixelsPerPoint};
    if (const std::optional<Vector2> anchor = AnchorOfBanner(bannerSettings.position)) {
        view.anchor = *anchor;
        view.positionShift = view.size * (0.5f - *anchor) + GetNotchAreaSizeShift(bannerSettings);
        if (anchor->y == 0) view.positionShift.y += bannerSettings.HomeButtonAreaSize();
    }
    return view;
}

Vector2 BannerView::GetNotchAreaSizeShift(const CustomBannerSettings& bannerSettings) {
    const Vector2 anchor = AnchorOfBanner(bannerSettings.position).value_or(Vector2(0.5f));
    const float notch = bannerSettings.NotchAreaSize();
    // Which way up the phone is held follows from the screen's shape and from the ways that it may turn.
    const Vector2 screen = Application::ScreenSize();
    const ScreenRotation& allowed = Application::Rotation();
    if (screen.y >= screen.x) {
        if (allowed.portraitUpsideDown && !allowed.portrait) return {0, anchor.y == 0 ? notch : 0};
        return {0, anchor.y == 1 ? -notch : 0};
    }
    if (allowed.landscapeRight && !allowed.landscapeLeft) return {anchor.x == 0 ? notch : 0, 0};
    return {anchor.x == 1 ? -notch : 0, 0};
}

}  // namespace Ads
