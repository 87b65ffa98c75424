#include "TestFolder.h"
#include "analytics/AnalyticsRun.h"
#include "analytics/attribution/XqAdjustManager.h"
#include "analytics/events/CommonEvents.h"
#include "analytics/firebase/FirebaseManager.h"
#include "engine/core/Log.h"
#include "framework/contracts/Privacy.h"
#include "framework/state/CustomPrefs.h"
#include "host/storage/PersistentStorage.h"

using namespace Analytics;
using namespace Engine;
using namespace Tambrel;
using testing::ElementsAre;

TEST(BackEnds, NothingIsWrittenWithoutConsent) {
    AnalyticsRun run;
    Services::CreateServiceSingleton<IPrivacyManager>(std::make_shared<IPrivacyManager>());
    for (const auto& backEnd : run.backEnds) backEnd->SetUserConsent(false);
    run.Start();
    run.runtime.StepFor(2);
    CommonEvents::SendImpressionData("max", "{}", "unit", 0.5f);
    EXPECT_THAT(JournalLines("firebase"), ElementsAre());
    EXPECT_THAT(JournalLines("attribution"), ElementsAre());

    for (const auto& backEnd : run.backEnds) backEnd->SetUserConsent(true);
    CommonEvents::SendPlaytime(5);
    run.manager->SendEvent("without_token");
    EXPECT_THAT(JournalEvents(""), ElementsAre("playtime", "without_token"));
    ASSERT_EQ(JournalLines("attribution").size(), 1u);
    EXPECT_EQ(JournalLines("attribution")[0]["parameters"]["count"], "5");
}

TEST(BackEnds, NoneStartsBeforeThePlayerWasAsked) {
    AnalyticsRun run;
    LogCapture log;
    for (const auto& backEnd : run.backEnds) {
        backEnd->OnServiceInitialized().Add([](IInitializable&, InitializationStatus) { ADD_FAILURE(); });
        backEnd->Initialize();
    }
    EXPECT_EQ(log.Count(LogLevel::Error), 2);
    EXPECT_TRUE(log.Contains("You should call SetUserConsent method before Initialize!"));
    run.runtime.Run();  // returns, as the application quits
}

TEST(BackEnds, AnSdkThatCannotRunIsAWarningAndTheStartGoesOn) {
    const TestFolder folder;
    folder.Write("analytics", "a file where the folder should be");
    AnalyticsRun run(folder);
    LogCapture log;
    auto reported = InitializationStatus::None;
    run.backEnds.back()->OnServiceInitialized().Add(
        [&](IInitializable&, InitializationStatus status) { reported = status; });
    run.Start();
    EXPECT_EQ(reported, InitializationStatus::Warning);
    EXPECT_TRUE(log.Contains("Could not resolve all Firebase dependencies: "));
}

TEST(BackEnds, FirebaseTakesCrashReportsAndAnswersForWhatItHasNot) {
    AnalyticsRun run;
    run.Start();
    auto& backEnd = static_cast<FirebaseAnalyticsServiceImplementor&>(*run.backEnds.back());
    backEnd.SetCrashlyticsUserId("pip");
    backEnd.SetCrashlyticsUserMetadata("level", "3");
    FirebaseManager::Log("before");
    backEnd.LogException(InvalidOperation("the wheel fell off"));
    std::string kinds;
    for (const Json& line : JournalLines("firebase")) {
        const std::string kind = line.value("kind", "");
        if (kind.starts_with("crash") || kind == "error") kinds += kind + " ";
    }
    EXPECT_EQ(kinds, "crash_user_id crash_key crash_log error ");

    std::string answers;
    const auto answer = [&](bool isGood) { answers += isGood ? "yes " : "no "; };
    backEnd.SignIn("token", answer);
    backEnd.SetUserData("data", answer);
    backEnd.GetUserData([&](const std::string& data) { answers += "[" + data + "]"; });
    EXPECT_EQ(answers, "no no []");
    EXPECT_FALSE(backEnd.IsLoggedIn() || FirebaseManager::IsRemoteConfigFetched());
    EXPECT_FALSE(backEnd.GetRemoteSettingsBool("key"));
    EXPECT_EQ(backEnd.GetRemoteSettingsInt("key"), 0);
    EXPECT_EQ(backEnd.GetRemoteSettingsFloat("key"), 0);
    EXPECT_EQ(backEnd.GetRemoteSettingsString("key"), "");
}

TEST(BackEnds, WithoutTheSdkFirebaseStartsAndKeepsNothing) {
    Runtime runtime;
    FirebaseManager::SetUserConsent(true);
    int starts = 0;
    const Subscription listening = FirebaseManager::OnInitialize().Subscribe([&] { ++starts; });
    FirebaseManager::Initialize(&XqFirebaseSettings::Instance());
    EXPECT_EQ(starts, 1);
    EXPECT_FALSE(FirebaseManager::HasModuleFailed());
    FirebaseManager::LogEvent("playtime", {});
    FirebaseManager::SetUserProperty("mood", "good");
    FirebaseManager::SetCrashlyticsUserId("pip");
    EXPECT_THAT(JournalLines("firebase"), ElementsAre());
    std::string instance = "none";
    FirebaseManager::FetchInstanceId([&](const std::string& id) { instance = id; });
    EXPECT_EQ(instance, "");
    EXPECT_THROW(FirebaseManager::LogException(InvalidOperation("the wheel fell off")), Error) << "or nobody hears it";
}

TEST(BackEnds, TheAttributionAlsoStartsByItself) {
    AnalyticsRun run;
    XqAdjustManager::SetUserConsent(true);
    XqAdjustManager::Initialize();
    XqAdjustManager::LogEvent("playtime", "7");
    EXPECT_EQ(JournalLines("attribution").back()["parameters"]["param_1"], "7");
    EXPECT_EQ(XqAdjustManager::GetCampaignName(), "") << "nobody has asked for it yet";
    EXPECT_TRUE(XqAdjustManager::GetConversionData());
    EXPECT_EQ(XqAdjustManager::GetCampaignName(), "organic");
}

TEST(BackEnds, FirebaseWithoutSettingsLogsNoEvent) {
    AnalyticsRun run;
    run.backEnds = {std::make_shared<FirebaseAnalyticsServiceImplementor>(nullptr)};
    run.Start();
    run.manager->SendEvent("playtime");
    EXPECT_THAT(JournalEvents(""), ElementsAre());
}

TEST(BackEnds, KnowTheSameInstallationInEveryRun) {
    const TestFolder folder;
    const auto launch = [&folder] {
        std::filesystem::remove_all(folder / "analytics");
        AnalyticsRun run(folder);
        run.Start();
        run.runtime.StepFor(1.1f);
        Dictionary<std::string, std::string> identity;
        for (const Json& line : JournalLines("firebase")) {
            if (line["kind"] == "user_property") identity[line.value("name", "")] = line.value("value", "");
            if (line["kind"] == "user_id") identity["user"] = line.value("id", "");
        }
        FirebaseManager::FetchInstanceId([&](const std::string& id) { identity["instance"] = id; });
        EXPECT_EQ(XqAdjustManager::GetConversionData()->adid, identity["adjust_id"]);
        CustomPrefs::DeleteAll();
        return identity;
    };
    const auto first = launch();
    using testing::MatchesRegex, testing::Pair;
    const auto digest = MatchesRegex("[0-9a-f]{32,}");
    EXPECT_THAT(std::vector(first.begin(), first.end()),
                ElementsAre(Pair("kc_uid", MatchesRegex("[-0-9a-f]{36}")),
                            Pair("kc_install_date", MatchesRegex("../../20.. ..:..:..")), Pair("user", digest),
                            Pair("adjust_id", digest), Pair("instance", digest)));
    EXPECT_TRUE(launch() == first);

    Runtime runtime({.dataFolder = folder});
    EXPECT_TRUE(Host::PersistentStorage::Remove("kc_install_date"));
    EXPECT_NE(AnalyticsProcessor::GetInstallData().uid, first.At("kc_uid"));
}

TEST(AdRevenue, EachThresholdOfThePlayersGroupIsReportedOnce) {
    const CountryGroupsByName both = {{"east", {{"JP"}, {0.1f}}}, {"west", {{"CA", "US"}, {1, 0.5f, 2, 3}}}};
    struct Case {
        const char* name;
        CountryGroupsByName groups;
        std::string country;
        std::vector<float> revenues;
        std::vector<std::string> events;
    };
    const Case runs[] = {
        {"first run", both, "us", {0.3f, -5, 0.3f, 0.5f}, {"west_revenue_0_5", "west_revenue_1"}},
        {"abroad, and in the same band", both, "JP", {0.1f}, {}},
        {"the group has left the table", {{"east", {{"US"}, {0.1f}}}}, "US", {1}, {}},
        {"past two at once", both, "US", {1}, {"west_revenue_3"}},
    };
    const TestFolder folder;
    for (const Case& c : runs) {
        std::filesystem::remove_all(folder / "analytics");
        AnalyticsRun run(folder);
        run.abTests->SetTestData({std::make_shared<AdRevenueAbTestData>(c.groups)});
        run.Start();
        for (const float revenue : c.revenues)
            CommonEvents::SendImpressionData("max", PrintJson({{"country_code", c.country}}), "unit", revenue);
        run.runtime.Step();
        EXPECT_EQ(JournalEvents("west"), c.events) << c.name;
        EXPECT_THAT(JournalEvents("east"), ElementsAre()) << c.name;
    }
}
