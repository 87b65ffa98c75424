#include "ads/consent/AtTrackingManager.h"
#include "ads/consent/MaxPrivacyService.h"
#include "ads/mediation/XqMaxSettings.h"
#include "desktop/ads/HouseAdsSdk.h"
#include "desktop/ads/HouseAdsSettings.h"
#include "engine/app/EngineAnalytics.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "framework/contracts/ConsentApiClassAttribute.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Ads;

namespace ConsentTests {

std::string heard;  // a letter for each class that was told, a capital one for yes

template <char Letter>
void Hear(bool consents) {
    heard += consents ? static_cast<char>(std::toupper(Letter)) : Letter;
}

struct Numbered {
    static void Describe(Describer<Numbered>& type) {
        type.Mark(Tambrel::ConsentApiClassAttribute{[] { return std::string("229"); }, &Hear<'n'>});
    }
};
struct Lettered {
    static void Describe(Describer<Lettered>& type) {
        type.Mark(Tambrel::ConsentApiClassAttribute{[] { return std::string("own"); }, &Hear<'l'>});
    }
};
struct WithoutVendor {
    static void Describe(Describer<WithoutVendor>& type) {
        type.Mark(Tambrel::ConsentApiClassAttribute{nullptr, &Hear<'w'>});
    }
};
ENGINE_REGISTER(Numbered);
ENGINE_REGISTER(Lettered);
ENGINE_REGISTER(WithoutVendor);

// Starts and closes its window when the test says so.
struct HesitantSdk final : Desktop::HouseAdsSdk {
    void Start() override {}
    void ShowConsentWindow(OnWindowClosed onClosed) override { close = std::move(onClosed); }
    std::optional<bool> ConsentForVendor(int vendorId) const override { return vendorId == 229 ? answer : false; }

    OnWindowClosed close;
    std::optional<bool> answer;
};

struct Launch {
    explicit Launch(bool wasAskedBefore = false) {
        heard.clear();
        Tambrel::Services::CreateServiceSingleton<IMediationSdk>(sdk);
        Tambrel::Services::CreateServiceSingleton<ISocialAdsSdk>(sdk);
        XqMaxSettings::Instance().ConsentApiClasses = {"ConsentTests.Numbered", "Nobody", "ConsentTests.Lettered",
                                                       "ConsentTests.WithoutVendor"};
        MaxPrivacyService::DisableEngineAnalyticsOnLoad();
        privacy.SetFirstCmpPopupShown(wasAskedBefore);
        privacy.InitializeService(Tambrel::Services::Container(), [this] { ++completions; }, {});
    }

    Runtime runtime;
    std::shared_ptr<HesitantSdk> sdk = std::make_shared<HesitantSdk>();
    MaxPrivacyService& privacy = *MaxPrivacyService::Instance();
    int completions = 0;
};

TEST(Consent, WhoIsAskedAndWhatTheClassesHear) {
    enum class Window { None, Yes, No, Broken };
    struct Case {
        const char* name;
        UserGeography geography;
        bool wasAskedBefore;
        Window window;
        const char* heard;
        bool isAskedNextTime;
    };
    const Case cases[] = {
        {"outside the region", UserGeography::Other, false, Window::None, "NLW", false},
        {"nobody knows where", UserGeography::Undetermined, false, Window::None, "nLw", false},
        {"says yes", UserGeography::ConsentRegion, false, Window::Yes, "NLw", false},
        {"says no", UserGeography::ConsentRegion, false, Window::No, "nLw", false},
        {"the window fails", UserGeography::ConsentRegion, false, Window::Broken, "nLw", true},
        {"was asked before", UserGeography::ConsentRegion, true, Window::None, "nLw", false},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        Launch launch(c.wasAskedBefore);
        launch.sdk->started.Raise({c.geography});
        launch.runtime.StepFor(60, 5);
        ASSERT_EQ(static_cast<bool>(launch.sdk->close), c.window != Window::None);
        if (c.window != Window::None) {
            EXPECT_EQ(launch.completions, 0);  // however long the player thinks
            EXPECT_FALSE(EngineAnalytics::isEnabled);
            if (c.window != Window::Broken) launch.sdk->answer = c.window == Window::Yes;
            launch.sdk->close(c.window == Window::Broken ? std::optional(MediationError{"broken"}) : std::nullopt);
            launch.runtime.StepFor(0.1f);
        }
        EXPECT_EQ(launch.completions, 1);
        EXPECT_EQ(heard, c.heard);
        EXPECT_TRUE(EngineAnalytics::isEnabled);
        EXPECT_EQ(launch.privacy.NeedToShowCMPWindowOnStart(), c.isAskedNextTime);
    }
}

TEST(Consent, ThePlayerMayChangeTheirMindInTheSettings) {
    Launch launch;
    launch.sdk->started.Raise({UserGeography::ConsentRegion});
    launch.sdk->close(std::nullopt);
    launch.sdk->close(std::nullopt);  // told twice, counted once
    launch.runtime.StepFor(0.1f);

    launch.privacy.ShowCmpWindowFromSettings();
    launch.sdk->answer = true;
    launch.sdk->close(std::nullopt);
    launch.runtime.StepFor(0.1f);
    EXPECT_EQ(heard, "nLwNLw");
    EXPECT_EQ(launch.completions, 1);
    const LogCapture log;
    launch.privacy.LogVendorConsentStatus(229);
    EXPECT_EQ(log.Contains("Vendor consent status: True"), Tambrel::CustomDebug::Enable) << log.Text();
}

TEST(Consent, ASilentSdkCostsTenSecondsAndGivesNobodyConsent) {
    Launch launch;
    launch.runtime.StepFor(9, 1);
    EXPECT_EQ(launch.completions, 0);
    launch.runtime.StepFor(2, 1);
    EXPECT_EQ(launch.completions, 1);

    launch.sdk->started.Raise({UserGeography::ConsentRegion});
    launch.runtime.StepFor(1);
    EXPECT_EQ(heard, "nlw");
    EXPECT_FALSE(launch.sdk->close);
    EXPECT_FALSE(launch.privacy.IsFirstCmpPopupShown());
}

TEST(Tracking, SettlesOnNotDeterminedAndTellsOnlyOfChanges) {
    Runtime runtime;
    AtTrackingManager tracking;
    std::string story;
    AtTrackingManager::OnAuthorizationStatusChange().Add([&](auto status) { story += NameOf(status) + " "; });
    AtTrackingManager::BeforeAuthorizationRequestStarted().Add([&] { story += "asks "; });
    tracking.InitializeService(Tambrel::Services::Container(), [&] { story += "complete "; }, {});
    AtTrackingManager::RequestTrackingAuthorization();
    runtime.StepFor(0.1f);
    tracking.SetAuthorizationStatus(AtTrackingManager::Status::NotDetermined);
    AtTrackingManager::OnGetConversionData(AtTrackingManager::Status::Authorized);  // nobody waits for it any more
    runtime.StepFor(0.1f);
    EXPECT_EQ(story, "NotDetermined complete ");
    EXPECT_FALSE(tracking.IsIDFAAvailable());
    tracking.SetAuthorizationStatus(AtTrackingManager::Status::Authorized);
    EXPECT_TRUE(tracking.IsIDFAAvailable());
    const LogCapture log;
    EXPECT_EQ(AtTrackingManager::Instance().AuthorizationStatus(), AtTrackingManager::Status::NotDetermined)
        << "the start-up's own isn't there yet";
}

}  // namespace ConsentTests
