#include "MoodyAds.h"

#include "engine/app/Application.h"
#include "engine/canvas/Button.h"
#include "engine/json/JsonText.h"
#include "engine/loop/Runtime.h"
#include "engine/resources/Resources.h"
#include "engine/text/Label.h"
#include "framework/services/ServiceFluentDescriptor.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/state/CustomPrefs.h"
#include "kit/UiManager.h"
#include "kit/ads/FakeUiAdsController.h"
#include "kit/ads/UiAdsController.h"
#include "kit/popups/PopupMessageSettings.h"
#include "kit/rateus/RateUsPopup.h"
#include "kit/rateus/RateUsService.h"
#include "kit/rateus/RateUsSettings.h"
#include "services/ServicesHub.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/rateus/RateUsServiceImpl.h"
#include "ui/framework/buttons/RewardVideoButton.h"
#include "ui/framework/popups/MessagePopups.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct KitPopupsTest : testing::Test {
    static Kit::UiPopupManager& StartKit() {
        InitializationQueue::Instance()
            .AddService(ClassOf<Kit::UiManager>(), Resources::Load<Template>("Prefabs/Gui/UiManager"))
            .Apply();
        return Kit::UiManager::Instance()->PopupManager();
    }
    static Transform& In(const Component& popup, const std::string& name) {
        return *popup.Pose().Find("Window/Panel/" + name);
    }
    static void Click(const Component& popup, const std::string& name) { In(popup, name).Get<Button>()->Click(); }

    MoodyAds ads;
    Runtime runtime;
};

}  // namespace

TEST_F(KitPopupsTest, TheGameAsksForARatingOnceAndOnlyWhenItCan) {
    ServicesHub& hub = ServicesHub::Instance();
    CustomPrefs::SetInt("current_level", 3);
    EXPECT_FALSE(hub.RateUs().TryShowRateUs()) << "the kit isn't there";
    EXPECT_FALSE(CustomPrefs::GetBool("was_rate_us_shown"));

    Kit::UiPopupManager& popups = StartKit();
    CustomPrefs::SetInt("current_level", 2);
    EXPECT_FALSE(hub.RateUs().TryShowRateUs()) << "too early";
    CustomPrefs::SetInt("current_level", 3);
    ASSERT_TRUE(hub.RateUs().TryShowRateUs());
    runtime.Step();
    Click(*popups.ActiveItem(), "Star1");
    Click(*popups.ActiveItem(), "Rate");
    EXPECT_TRUE(CustomPrefs::GetBool("was_rated"));
    EXPECT_FALSE(hub.RateUs().TryShowRateUs());
    EXPECT_FALSE(Kit::RateUsPopup::Show()) << "it counts for the kit's own question as well";
}

TEST_F(KitPopupsTest, OnlyAGoodRatingLeadsToTheStore) {
    struct Case {
        int stars;
        const char *button, *opened;
        bool isRated;
    };
    const Case cases[] = {
        {5, "Later", "", false}, {5, "Close", "", false}, {3, "Rate", "", true}, {4, "Rate", "store", true}};
    Kit::UiPopupManager& popups = StartKit();
    FillFromJsonText(Kit::RateUsSettings::Instance(), R"({"urlAndroid": "store"})");
    for (const Case& c : cases) {
        SCOPED_TRACE(std::to_string(c.stars) + c.button);
        int exits = 0;
        const Subscription counting = Kit::RateUsPopup::OnExit().Subscribe([&] { ++exits; });
        CustomPrefs::DeleteAll();
        ASSERT_TRUE(Kit::RateUsPopup::Show());
        const Kit::UiPopup& popup = *popups.ActiveItem();
        runtime.Step();
        Click(popup, "Star" + std::to_string(c.stars));
        EXPECT_EQ(In(popup, "Star4/Filled").Owner().IsActive(), c.stars >= 4);
        runtime.StepFor(0.4f);
        EXPECT_EQ(In(popup, "Star1/Bounce").LocalScale().x, 1) << "the stars have stopped bouncing";
        Click(popup, c.button);
        EXPECT_EQ(Application::LastOpenedAddress(), c.opened);
        EXPECT_EQ(CustomPrefs::GetBool("was_game_rated"), c.isRated);
        EXPECT_EQ(exits, 1);
        EXPECT_FALSE(popups.IsAnyItemsShown());
    }

    CustomPrefs::DeleteAll();
    FillFromJsonText(Kit::RateUsSettings::Instance(), R"({"urlIos": "other store"})");
    Kit::StatisticsManagerPersistence memory;
    EXPECT_FALSE(Kit::RateUsService::Instance()->TryToShowNativeRatePopupIos(memory));
    EXPECT_EQ(Application::LastOpenedAddress(), "other store");
    EXPECT_TRUE(Kit::RateUsSettings::Instance().WasGameRated());
}

TEST_F(KitPopupsTest, AVideoButtonSaysOnceThatThereIsNoInternet) {
    Kit::UiPopupManager& popups = StartKit();
    Services::Container().AddSingletonService<MoodyAds, IAdvertisingManager>(&ads);
    ads.refusal = AdActionResultType::NoInternet;
    const Kit::UiPopup* below = popups.Show(Kit::UiPopupType::RateUs);
    auto& button = CopyOfTemplate<CancellableRewardVideoButton>("Prefabs/Gui/Parts/VideoButton", nullptr);
    for (int time = 1; time <= 2; ++time) {
        button.PerformClick();
        button.PerformClick();
        ASSERT_EQ(popups.ActiveItems().size(), 2u);
        auto& popup = dynamic_cast<NoInternetPopup&>(*popups.ActiveItem());
        int retries = 0;
        popup.Initialize([&] { retries += popups.ActiveItem() == &popup; });
        Click(popup, "Retry");
        Click(popup, "Retry");
        EXPECT_EQ(retries, 1);
        EXPECT_EQ(popups.ActiveItem(), below);
    }
}

TEST_F(KitPopupsTest, OneMessageCanLeadToTheNext) {
    Kit::UiPopupManager& popups = StartKit();
    const auto show = [&](std::optional<std::string> text, Delegate<> then) {
        return popups.Show(Kit::UiPopupType::Message, std::make_shared<Kit::PopupMessageSettings>(text, then));
    };
    const Kit::UiPopup& popup = *show(std::nullopt, [&] { show("", {}); });
    EXPECT_EQ(In(popup, "Text").Get<Label>()->Text(), "Something went wrong!");
    Click(popup, "Continue");
    runtime.StepFor(1);
    EXPECT_TRUE(popup.Owner().IsActive());
    EXPECT_EQ(In(popup, "Text").Get<Label>()->Text(), "");
    Click(popup, "Continue");
    EXPECT_FALSE(popups.IsAnyItemsShown());
}

TEST_F(KitPopupsTest, TheAdsControllerFindsALateManagerAndAsksOnlyForInterstitialsThatAreThere) {
    Kit::UiAdsController controller;
    std::string heard;
    const auto note = [&](AdActionResultType result) { heard += NameOf(result) + " "; };
    controller.TryShowResultRewardVideo(note);
    Services::Container().AddSingletonService<MoodyAds, IAdvertisingManager>(&ads);
    ads.refusal = AdActionResultType::NoInternet;
    controller.TryShowNineChestInterstitial(note);
    controller.TryShowResultRewardVideo(note);
    EXPECT_EQ(heard, "NotAvailable NotAvailable NoInternet ");

    ads.isReady = true;
    controller.TryShowNineChestInterstitial();
    controller.TryShowInGameRestartInterstitial();
    EXPECT_EQ(ads.askedFor, (std::vector<std::string>{"AfterResult", "9ChestInterstitial", "InGameRestart"}));
}

TEST_F(KitPopupsTest, WithoutAdsNobodyWaitsForOne) {
    using Ads = Kit::IUiAdsController;
    Kit::FakeUiAdsController none;
    int answers = 0;
    const auto moments = {&Ads::TryShowGalleryScreenShowInterstitial,
                          &Ads::TryShowGalleryScreenHideInterstitial,
                          &Ads::TryShowSettingsScreenShowInterstitial,
                          &Ads::TryShowSettingsScreenHideInterstitial,
                          &Ads::TryShowInGameRestartInterstitial,
                          &Ads::TryShowResultFailInterstitial,
                          &Ads::TryShowResultWinInterstitial,
                          &Ads::TryShowNineChestInterstitial,
                          &Ads::TryShowResultRewardVideo};
    for (const auto show : moments) {
        (none.*show)([&](AdActionResultType result) { answers += result == AdActionResultType::NotAvailable; });
    }
    EXPECT_EQ(answers, 9);
}
