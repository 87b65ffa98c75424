#include "ads/formats/ModuleImplementors.h"
#include "ads/mediation/MaxAdvertisingServiceImplementor.h"
#include "ads/mediation/MaxModuleImplementors.h"
#include "ads/mediation/MaxUtils.h"
#include "ads/mediation/XqMaxManager.h"
#include "ads/mediation/XqMaxSettings.h"
#include "desktop/Desktop.h"
#include "desktop/ads/HouseAdViews.h"
#include "desktop/ads/HouseAdsSdk.h"
#include "desktop/ads/HouseAdsSettings.h"
#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "framework/services/Services.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Ads;

namespace {

// The mediation service on the desktop's SDK.
struct MediationTest : testing::Test {
    MediationTest() {
        Desktop::Install();
        sdk = Tambrel::Services::GetService<Desktop::HouseAdsSdk>();
        MaxUtils::Initialize();
        sdk->SetSdkKey("key");
        sdk->Start();
        service.emplace();
        for (Tambrel::IEventAds* module : service->SupportedAdsModules()) {
            module->OnAdShow().Add(
                [this](auto&, auto, auto result, auto...) { story += "show:" + NameOf(result) + " "; });
            module->OnAdHide().Add(
                [this](auto&, auto, auto result, auto...) { story += "hide:" + NameOf(result) + " "; });
        }
    }

    template <class Module>
    Module& Get() {
        for (Tambrel::IEventAds* module : service->SupportedAdsModules()) {
            if (auto* wanted = dynamic_cast<Module*>(module)) return *wanted;
        }
        throw KeyMissing("no such module");
    }

    Runtime runtime;
    Desktop::HouseAdsSdk* sdk;
    std::optional<MaxAdvertisingServiceImplementor> service;
    std::string story;
};

}  // namespace

TEST_F(MediationTest, EachAdReportsOneEndAndTheNextOneLoads) {
    struct Case {
        const char* name;
        bool isVideo;
        float secondsWatched, showFailureShare;
        const char* story;
    };
    const Case cases[] = {
        {"video watched", true, 4.2f, 0, "show:Success hide:Success "},
        {"video skipped at the last moment", true, 3.8f, 0, "show:Success hide:Skip "},
        {"video that fails", true, 0.1f, 1, "show:Error "},
        {"interstitial", false, 2.2f, 0, "show:Success hide:Skip "},
    };
    auto& video = Get<RewardedVideoModuleImplementor>();
    auto& interstitial = Get<InterstitialModuleImplementor>();
    service->Initialize();
    for (const Case& c : cases) {
        const auto isLoaded = [&] {
            return c.isVideo ? video.IsVideoAvailable() : interstitial.IsInterstitialAvailable();
        };
        runtime.StepFor(1, 0.1f);
        ASSERT_TRUE(isLoaded()) << c.name;
        Desktop::HouseAdsSettings::Instance().showFailureShare = c.showFailureShare;
        if (c.isVideo) video.ShowVideo("chest");
        else interstitial.ShowInterstitial("result");
        runtime.StepFor(c.secondsWatched, 0.1f);
        if (const auto* ad = sdk->ShownAd()) (ad->CloseButton() ? ad->CloseButton() : ad->SkipButton())->Click();
        EXPECT_EQ(std::exchange(story, {}), c.story) << c.name;
        EXPECT_FALSE(isLoaded()) << c.name;
    }
}

TEST_F(MediationTest, UnderAnAdTheGameHasNeitherTimeNorFingersAndItsRevenueIsReported) {
    auto& interstitial = Get<InterstitialModuleImplementor>();
    std::string record;
    interstitial.OnImpressionDataReceive().Add([&](auto&, auto, Text json, auto...) { record = json; });
    service->Initialize();
    runtime.StepFor(1, 0.1f);

    int delay = 0;
    interstitial.OnAdShow().Add([&](auto&, auto, auto, int milliseconds, auto...) { delay = milliseconds; });
    runtime.StandStill(3600);
    interstitial.ShowInterstitial("result");
    const double before = Time::Now();
    Input::Inject(0, TouchPhase::Began, {5, 500});
    runtime.StepFor(1.9f, 0.1f);
    EXPECT_EQ(Time::Now(), before);
    EXPECT_FALSE(Input::IsPointerHeld());
    EXPECT_EQ(sdk->ShownAd()->CloseButton(), nullptr);

    runtime.StepFor(0.3f, 0.1f);
    sdk->ShownAd()->CloseButton()->Click();
    runtime.Step();
    EXPECT_GT(Time::Now(), before);
    EXPECT_NEAR(delay, 3'600'500, 500);
    EXPECT_EQ(record, R"({"ad_format":"Interstitial","country_code":"US","id":"Interstitial",)"
                      R"("max_ad_unit_id":"inter_main","network_name":"House","revenue":"0.006","placement":"result",)"
                      R"("network_placement":"house_interstitial","app_version":")" +
                          Application::Info().version +
                          R"(","user_segment":null,"waterfall_info_name":"Default","waterfall_info_test_name":null})");
}

TEST_F(MediationTest, LoadsThatFailAreTriedAgainEverMoreSlowly) {
    auto& world = Desktop::HouseAdsSettings::Instance();
    world.loadSeconds = 0;
    world.loadFailureShare = 1;
    auto& video = Get<RewardedVideoModuleImplementor>();
    std::vector<long> waits;
    double failedAt = -1;
    video.OnAdRespond().Add([&](auto&, auto...) { failedAt = Time::Now(); });
    video.OnAdRequested().Add([&](auto&, auto...) {
        if (failedAt >= 0) waits.push_back(std::lround(Time::Now() - failedAt));
    });
    service->Initialize();
    runtime.StepFor(200, 0.25f);
    EXPECT_THAT(waits, testing::ElementsAre(2, 4, 8, 16, 32, 64, 64));

    world.loadFailureShare = 0;
    runtime.StepFor(64, 0.25f);
    world.loadFailureShare = world.showFailureShare = 1;
    video.ShowVideo("chest");
    runtime.StepFor(4, 0.25f);
    EXPECT_EQ(waits.back(), 2);
}

TEST_F(MediationTest, ThePlayersConsentReachesTheSdk) {
    for (const bool consents : {true, false}) {
        service->SetUserConsent(consents);
        EXPECT_EQ(XqMaxManager::HasUserConsent(), consents);
        const LogCapture log;
        XqMaxManager::ShowMediationDebugger();
        EXPECT_TRUE(log.Contains(consents ? "; consent: yes" : "; consent: no")) << log.Text();
    }
}

TEST_F(MediationTest, EachFormatHasItsOwnSlotForBids) {
    XqMaxSettings& settings = XqMaxSettings::Instance();
    settings.AmazonBannerSlotId = "banner";
    settings.AmazonInterstitialSlotId = "interstitial";
    settings.AmazonRewardedSlotId = "video";
    EXPECT_EQ(Get<MaxBannerModuleImplementor>().AmazonSlotId(), "banner");
    EXPECT_EQ(Get<MaxInterstitialModuleImplementor>().AmazonSlotId(), "interstitial");
    EXPECT_EQ(Get<MaxRewardedAdModuleImplementor>().AmazonSlotId(), "video");
}

TEST_F(MediationTest, LeavesOutFormatsWithoutAnIdAndFailsWithoutAKey) {
    XqMaxSettings::Instance().IsBannerEnabled = false;
    XqMaxSettings::Instance().RewardedId.clear();
    XqMaxSettings::Instance().SdkKey.clear();
    service.emplace();
    EXPECT_EQ(service->SupportedAdsModules().size(), 1u);

    const LogCapture log;
    service->OnServiceInitialized().Add([&](auto&, InitializationStatus status) { story = NameOf(status); });
    service->Initialize();
    EXPECT_EQ(story, "Failed");
    EXPECT_TRUE(log.Contains("no SdkKey specified"));
}
