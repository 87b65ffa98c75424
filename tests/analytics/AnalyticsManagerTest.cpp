#include "TestFolder.h"
#include "analytics/AnalyticsRun.h"
#include "analytics/events/CommonEvents.h"
#include "engine/core/Log.h"
#include "framework/state/CustomPrefs.h"

using namespace Analytics;
using namespace Engine;
using namespace Tambrel;
using testing::ElementsAre;

namespace {

int TimesTracked(const std::string& token) {
    return static_cast<int>(std::ranges::count(JournalLines("attribution"), token,
                                               [](const Json& line) { return line.value("token", ""); }));
}

}  // namespace

namespace Analytics {
// A back end that waits for a thread of its own, which reports something as well.
struct Chatterbox final : IAnalyticsService {
    static void Describe(Describer<Chatterbox>& type) { type.Base<IAnalyticsService>(); }
    Event<IInitializable&, InitializationStatus>& OnServiceInitialized() override { return initialized; }
    bool IsAsyncInitializationEnabled() const override { return false; }
    bool IsAsyncWorkAvailable() const override { return false; }
    void SetDeviceId(const std::string&) override {}
    void SetInstallData(const InstallData&) override {}
    void SetUserConsent(bool) override {}
    void PreInitialize() override {}
    void Initialize() override { initialized.Raise(*this, InitializationStatus::Success); }
    void SendEvent(const std::string& name, const EventParameters&) override {
        heard.push_back(name);
        if (name == "question") std::thread([] { AnalyticsManager::Instance()->SendEvent("answer"); }).join();
    }
    void SendConversionEvent(const std::string&, const ConversionParameters&) override {}
    void SendImpressionEvent(const std::string&, const std::string&, const std::string&, float,
                             const std::string&) override {}
    void SetUserProperty(const std::string&, const std::string&) override {}

    Event<IInitializable&, InitializationStatus> initialized;
    std::vector<std::string> heard;
};
ENGINE_REGISTER(Chatterbox);
}  // namespace Analytics

TEST(AnalyticsManager, WhatARunCouldNotSendArrivesInTheNext) {
    const TestFolder folder;
    {
        AnalyticsRun run(folder);
        run.manager->SendEvent("early");
        EXPECT_EQ(CustomPrefs::GetString("analytics_event_cache"),
                  R"([{"type":null,"eventName":"early","parameters":null}])");
        run.manager->SendEvent("earlier", {{"n", "2"}});
        run.manager->SetUserProperty("mood", "good");
        CommonEvents::SendImpressionData("max", "{}", "unit", 0.002f);
    }
    AnalyticsRun run(folder);
    run.Start();
    EXPECT_THAT(JournalEvents("", {"n"}), ElementsAre("early", "earlier 2", "session_start"));
    EXPECT_FALSE(CustomPrefs::HasKey("analytics_event_cache"));

    CommonEvents::SendImpressionData("max", "{}", "unit", 0.5f);
    EXPECT_THAT(JournalEvents("a", {"value"}), ElementsAre("af_max_ilrd_revenue 0.002", "af_max_ilrd_revenue 0.5",
                                                           "ad_impression 0.002", "ad_impression 0.5"));
    const std::vector<Json> tracked = JournalLines("attribution");
    EXPECT_EQ(tracked.at(tracked.size() - 2)["amount"], 0.002) << "a stored amount still counts as one";

    run.manager->SetUserProperty("mood", "better");
    const std::vector<Json> logged = JournalLines("firebase");
    EXPECT_EQ(logged.at(logged.size() - 2)["value"], "good");
}

TEST(AnalyticsManager, WhatWaitsCanBeDropped) {
    AnalyticsRun run;
    run.manager->SendEvent("old");
    run.manager->SendConversionEvent("old", {});
    run.manager->SendImpressionEvent("old", "{}", "unit", 0.5f, "session");
    run.manager->SetUserProperty("old", "old");
    run.manager->ClearEventsCache();
    run.manager->ClearConversionEventsCache();
    run.manager->ClearImpressionEventsCache();
    run.manager->ClearUserPropertiesCache();
    run.Start();
    for (const Json& line : JournalLines("firebase")) EXPECT_NE(line.value("name", ""), "old") << line;
}

TEST(AnalyticsManager, AnEventWaitsForItsOwnBackEndOverRuns) {
    const TestFolder folder;
    LogCapture log;
    const Class& firebase = ClassOf<FirebaseAnalyticsServiceImplementor>();
    {
        AnalyticsRun run(folder);
        run.backEnds.pop_back();
        run.Start();
        run.manager->SendEvent(firebase, "playtime", {});
        run.manager->SetUserProperty(firebase, "mood", "lost");
        run.manager->SendEvent("level_start");
        run.manager->ValidateCacheForTypes({&firebase});
        EXPECT_EQ(TimesTracked("t_level_start"), 1);
        EXPECT_FALSE(CustomPrefs::HasKey("analytics_property_cache"));
    }
    AnalyticsRun run(folder);
    run.manager->SendEvent(ClassOf<AdjustAnalyticsServiceImplementor>(), "playtime", {});
    run.manager->ValidateCacheForTypes({&firebase});
    run.Start();
    EXPECT_THAT(JournalEvents(""), ElementsAre("playtime", "session_start"));
    EXPECT_EQ(TimesTracked("t_playtime"), 0);
}

TEST(AnalyticsManager, WhatIsForOneBackEndReachesNoOther) {
    using Firebase = FirebaseAnalyticsServiceImplementor;
    AnalyticsRun run;
    run.Start();
    const size_t others = JournalLines("attribution").size();
    run.manager->SendEvent({&ClassOf<Firebase>()}, "level_start", {});
    run.manager->SendConversionEvent(ClassOf<Firebase>(), "playtime", {});
    run.manager->SendImpressionEvent(ClassOf<Firebase>(), "ad_impression", "{}", "unit", 0.5f, "session");
    run.manager->SetUserProperty({&ClassOf<Firebase>()}, "mood", "good");
    EXPECT_THAT(JournalEvents(""), ElementsAre("session_start", "level_start", "playtime", "ad_impression"));
    EXPECT_EQ(
        std::ranges::count(JournalLines("firebase"), "good", [](const Json& line) { return line.value("value", ""); }),
        1);
    EXPECT_EQ(JournalLines("attribution").size(), others);

    const LogCapture log;
    EXPECT_EQ(Services::AnalyticsProcessor()->GetService<Firebase>(), run.backEnds.back().get());
    EXPECT_TRUE(Services::AnalyticsProcessor()->HasService<Firebase>());
    EXPECT_FALSE(Services::AnalyticsProcessor()->HasService<Chatterbox>());
    EXPECT_FALSE(Services::AnalyticsProcessor()->GetService<Chatterbox>());
}

TEST(AnalyticsManager, ADamagedRecordCostsOnlyItself) {
    const TestFolder folder;
    LogCapture log;
    {
        Runtime runtime({.dataFolder = folder});
        CustomPrefs::SetString("analytics_event_cache",
                               R"([{"type": "Tambrel.Scheduler", "eventName": "foreign"}, 5, null,
            {"eventName": "broken", "parameters": [1]}, {"eventName": "whole"}])");
        CustomPrefs::SetString("analytics_property_cache", "[{");
    }
    AnalyticsRun run(folder);
    run.Start();
    EXPECT_THAT(JournalEvents(""), ElementsAre("whole", "session_start"));
    EXPECT_FALSE(CustomPrefs::HasKey("analytics_event_cache"));
}

TEST(AnalyticsManager, TwoThreadsLoseNothingAndKeepTheirOrders) {
    AnalyticsRun run;
    run.Start();
    constexpr int count = 300;
    std::thread plugin([] {
        for (int i = 0; i < count; ++i) CommonEvents::SendSessionFinish(i);
    });
    for (int i = 0; i < count; ++i) CommonEvents::SendSessionStart();
    plugin.join();

    EXPECT_EQ(JournalEvents("session_start").size(), 1u + count);
    const std::vector<std::string> finishes = JournalEvents("session_finish", {"time"});
    ASSERT_EQ(finishes.size(), size_t{count});
    for (size_t i = 0; i < count; ++i) EXPECT_EQ(finishes[i], "session_finish " + std::to_string(i));
}

TEST(AnalyticsManager, ABackEndMayWaitForAThreadThatReports) {
    AnalyticsRun run;
    const auto chatterbox = std::make_shared<Chatterbox>();
    run.backEnds = {chatterbox};
    run.manager->SendEvent("question");
    run.Start();
    run.manager->SendEvent("thanks");
    EXPECT_THAT(chatterbox->heard, testing::IsSupersetOf({"question", "answer", "thanks"}));
}

TEST(Sampling, IsDrawnOnceForEachBackEnd) {
    const std::string adjust = "Modules.Adjust.AdjustAnalyticsServiceImplementor";
    const std::string firebase = "Modules.Firebase.FirebaseAnalyticsServiceImplementor";
    struct Case {
        const char* name;
        int adjustPercent, firebasePercent;
        bool mayMigrate;
        int toAdjust;
        size_t toFirebase, joins;
    };
    const Case lives[] = {
        {"first start", 0, 0, false, 1, 1, 2},
        {"the draw stays", 100, 100, false, 1, 1, 0},
        {"a migration draws the first anew", 100, 100, true, 0, 1, 0},
        {"and never again", 0, 100, true, 0, 1, 0},
    };
    const TestFolder folder;
    for (const Case& c : lives) {
        std::filesystem::remove_all(folder / "analytics");
        AnalyticsRun run(folder);
        run.sampling->IsSamplingMigrationAllowed = c.mayMigrate;
        for (const auto& [module, percent] :
             {std::pair(adjust, c.adjustPercent), std::pair(firebase, c.firebasePercent)}) {
            run.sampling->SamplingTestDataPerModule[module].SamplingDropPercent = percent;
            run.sampling->SamplingTestDataPerModule[module].SamplingDropEvents = {"session_start"};
        }
        run.Start();
        CommonEvents::SendPlaytime(5);
        EXPECT_EQ(TimesTracked("t_session_start"), c.toAdjust) << c.name;
        EXPECT_EQ(JournalEvents("session_start").size(), c.toFirebase) << c.name;
        EXPECT_EQ(JournalEvents("analytics_join").size(), c.joins) << c.name;
        EXPECT_EQ(TimesTracked("t_playtime"), 1) << c.name;
    }
}
