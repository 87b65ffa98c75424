#include "ads/mediation/XqMaxSettings.h"
#include "app/App.h"
#include "desktop/ads/HouseAdViews.h"
#include "desktop/ads/HouseAdsSdk.h"
#include "engine/canvas/Button.h"
#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "framework/services/Services.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/ads/CustomAdvertisingAbTestData.h"
#include "services/ads/RewardedVideoAbTestData.h"
#include "services/events/GameEvents.h"
#include "ui/framework/InterstitialPresenters.h"
#include "ui/framework/PopupBase.h"
#include "ui/framework/ScreenBase.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

void StartGameWithAds(App& app) {
    app.Open(App::startScene);
    for (int i = 0; i < 100'000 && GameManager::Instance()->GameState() == GameStateType::None; ++i) app.Step(0.001f);
    app.StepFor(1, 0.25f);
}

}  // namespace

TEST(GameAds, EachMomentAsksAtItsPlacementWhenItsSwitchIsOn) {
    App app;
    StartGameWithAds(app);
    auto& values = Services::AbTestService()->GetTestData<CustomAdvertisingAbTestData>();
    values.minLevelForInterstitialShowing = 0;
    values.delayBetweenInterstitials = 0;

    auto& sdk = Services::GetRequiredService<Desktop::HouseAdsSdk>();
    std::string shown;
    sdk.interstitials.displayed.Add([&](const Ads::MediationAd& ad) { shown += *ad.placement; });
    const auto adAfter = [&](const std::function<void()>& moment) {
        moment();
        app.StepFor(2.5f, 0.25f);
        if (sdk.ShownAd()) sdk.ShownAd()->CloseButton()->Click();
        app.StepFor(1, 0.25f);
        return std::exchange(shown, {});
    };

    IGameEventService& events = ServicesHub::Instance().GameEventService();
    const auto opens = [](ScreenType type) { return [type] { ScreenBase::OnShowScreen().Raise(type); }; };
    const auto closes = [](ScreenType type) { return [type] { ScreenBase::OnCloseScreen().Raise(type); }; };
    const auto happens = [](Event<>& event) { return [&event] { event.Raise(); }; };
    const auto chestsComeAndGo = [] {
        SceneObject& screen = SceneObject::Create("Chests");
        screen.Add<InterstitialNineChestsScreen>();
        screen.Destroy();
    };
    struct Case {
        const char* placement;
        bool AbTestData::*isOn;
        std::function<void()> moment;
    };
    const Case cases[] = {
        {"GalleryOpen", &AbTestData::isNeedShowGalleryInterstitialBefore, opens(ScreenType::Shop)},
        {"GalleryClose", &AbTestData::isNeedShowGalleryInterstitialAfter, closes(ScreenType::Shop)},
        {"GalleryTabSwitched", &AbTestData::isNeedShowGalleryTabSwitchInterstitials,
         happens(events.ShopEvents.TabSwitched)},
        {"BeforeRouletteScreen", &AbTestData::isNeedShowRouletteInterstitialBefore, opens(ScreenType::Roulette)},
        {"AfterPowerMeterScreen", &AbTestData::isNeedShowPowerMeterInterstitialAfter, closes(ScreenType::PowerMeter)},
        {"ChestSkinReceivedClick", &AbTestData::isNeedShowInterstitialChestOpen,
         happens(events.ChestEvents.UnlockItemPanelPreparingClose)},
        {"Before9ChestInterstitial", &AbTestData::isNeedShow9ChestInterstitialBefore, chestsComeAndGo},
        {"After9ChestInterstitial", &AbTestData::isNeedShow9ChestInterstitialAfter, chestsComeAndGo},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(adAfter(c.moment), "") << c.placement;
        AbTestData::Instance().*c.isOn = true;
        EXPECT_EQ(adAfter(c.moment), c.placement);
        AbTestData::Instance().*c.isOn = false;
    }
    // The settings ask only where a template says so.
    SceneObject::Create("Settings").Add<InterstitialOnOpenSettingsPresenter>();
    SceneObject::Create("Settings").Add<InterstitialOnCloseSettingsPresenter>();
    for (const PopupType popup : {PopupType::DailyReward, PopupType::Settings}) {
        const bool isIt = popup == PopupType::Settings;
        EXPECT_EQ(adAfter([&] { PopupBase::OnShowPopup().Raise(popup); }), isIt ? "SettingsOpen" : "");
        EXPECT_EQ(adAfter([&] { PopupBase::OnClosePopup().Raise(popup); }), isIt ? "SettingsClose" : "");
    }
    EXPECT_EQ(adAfter(opens(ScreenType::Result_bonus)), "");
    EXPECT_EQ(adAfter(closes(ScreenType::Result_bonus)), "AfterResult");
}

TEST(GameAds, AManifestReachesTheSchedulesThatTheManagerHolds) {
    App app;
    StartGameWithAds(app);
    IAdvertisingManager& ads = *Services::AdvertisingManager();
    EXPECT_EQ(ads.GetPlacementSettings("single_chest").showAdsState, RewardedVideoShowingAdsState::FreeReward);

    FillFromJsonText(Services::AbTestService()->GetTestData<RewardedVideoAbTestData>(),
                     R"({"singleChestSettings": {"RewardedMain": [], "RewardedLoop": [1], "RewardValue": 7}})");
    EXPECT_EQ(ads.GetPlacementSettings("single_chest").showAdsState, RewardedVideoShowingAdsState::Rewarded);
    EXPECT_EQ(ads.GetPlacementSettings("single_chest").reward, 7);
    EXPECT_EQ(ads.GetPlacementSettings("result_tickets").reward, 75);
}

TEST(GameAds, TheGameStartsWithoutAKeyForThem) {
    App app;
    const LogCapture log;
    Ads::XqMaxSettings::Instance().SdkKey.clear();
    StartGameWithAds(app);
    ASSERT_EQ(GameManager::Instance()->GameState(), GameStateType::Grinding);
    EXPECT_FALSE(Services::AdvertisingManager()->IsAdModuleByPlacementAvailable(AdModule::RewardedVideo, "roulette"));
}
