#include "ads/dummy/AdvertisingEditorModules.h"
#include "ads/dummy/EditorAdvertisingServiceImplementor.h"
#include "engine/canvas/Button.h"
#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Ads;

TEST(DummyAds, HowOneIsClosedDecidesItsResult) {
    Runtime runtime;
    EditorAdvertisingServiceImplementor service(AdvertisingEditorSettings::Instance());
    auto& interstitial = dynamic_cast<InterstitialModuleImplementor&>(*service.SupportedAdsModules().at(1));
    auto& video = dynamic_cast<RewardedVideoModuleImplementor&>(*service.SupportedAdsModules().at(2));
    std::string result;
    for (Tambrel::IEventAds* module : service.SupportedAdsModules()) {
        module->OnAdHide().Add([&](auto&, auto, AdActionResultType how, auto...) { result += NameOf(how); });
    }
    service.Initialize();
    EXPECT_FALSE(video.IsVideoAvailable());

    struct Case {
        const char* name;
        bool isVideo;
        float seconds;
        bool hasCloseButton, usesKey;
        const char* result;
    };
    const Case cases[] = {
        {"the hot key, before there is a button", false, 4, false, true, "Success"},
        {"the button still works after that", false, 6, true, false, "Skip"},
        {"a video left early", true, 10, true, false, "Skip"},
        {"a video seen to its end", true, 15, true, false, "Success"},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        runtime.StepFor(2.5f, 0.25f);
        ASSERT_TRUE(video.IsVideoAvailable() && interstitial.IsInterstitialAvailable());
        if (c.isVideo) video.ShowVideo("chest");
        else interstitial.ShowInterstitial("result");
        runtime.StepFor(c.seconds, 0.25f);
        EXPECT_FALSE(video.IsVideoAvailable() && interstitial.IsInterstitialAvailable());

        Button* close = AdvertisingEditorCanvas::Instance().GetBelow<Button>();
        ASSERT_EQ(close != nullptr, c.hasCloseButton);
        if (c.usesKey) Input::InjectKey(Key::Escape, true);
        else close->Click();
        runtime.StepFor(0.1f);
        EXPECT_EQ(std::exchange(result, {}), c.result);
    }
}

TEST(DummyAds, TheBannerKeepsClearOfNotchAndHomeButton) {
    Runtime runtime;
    EditorAdvertisingServiceImplementor service(AdvertisingEditorSettings::Instance());
    auto& banner = dynamic_cast<BannerModuleImplementor&>(*service.SupportedAdsModules().at(0));
    service.SetUserConsent(true);
    service.Initialize();
    runtime.StepFor(2.5f, 0.25f);
    EXPECT_TRUE(banner.IsBannerAvailable());
    banner.ShowBanner("menu");
    EXPECT_TRUE(AdvertisingEditorCanvas::Instance().IsAdModuleShowing(AdModule::Banner));
    banner.HideBanner();
    EXPECT_FALSE(AdvertisingEditorCanvas::Instance().IsAdModuleShowing(AdModule::Banner));

    struct Case {
        BannerPosition position;
        DeviceDPI phone;
        Vector2 size, anchor, shift;
    };
    const Case cases[] = {
        {BannerPosition::Bottom, DeviceDPI::Custom, {960, 150}, {0.5f, 0}, {0, 75 + 44}},
        {BannerPosition::TopRight, DeviceDPI::Iphone5, {640, 100}, {1, 1}, {-320, -50 - 63}},
        {BannerPosition::BottomLeft, DeviceDPI::SamsungS8, {1280, 200}, {0, 0}, {640, 100 + 44}},
    };
    for (const Case& c : cases) {
        CustomBannerSettings settings;
        settings.position = c.position;
        settings.currentDeviceDPI = c.phone;
        const auto view = BannerView::GetBannerSettings(settings);
        EXPECT_TRUE(view.size == c.size && view.anchor == c.anchor && view.positionShift == c.shift)
            << NameOf(c.position);
    }
}
