#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/state/DataStateService.h"
#include "framework/state/StatisticsManager.h"
#include "framework/state/StorageUtility.h"

#include <gtest/gtest.h>

#include <optional>

using namespace Engine;
using namespace Tambrel;

namespace {

struct Trophy {
    static void Describe(Describer<Trophy>& type) { ENGINE_FIELDS(Trophy, name, level); }
    bool operator==(const Trophy&) const = default;
    std::string name;
    int level = 0;
};

// The player's data outlives the runs of the game.
struct StateTest : testing::Test {
    TestFolder folder;
    std::optional<Runtime> runtime;

    void SetUp() override { Restart(); }
    void Restart() {
        runtime.reset();
        runtime.emplace(RuntimeSettings{.dataFolder = folder});
    }
    static IDataStateService& State() { return DataStateService::Instance(); }
};

}  // namespace

TEST_F(StateTest, EveryKindOfValueComesBackAfterARestart) {
    const DateTime birthday(std::chrono::year(2024) / 7 / 5, std::chrono::hours(12), DateTime::Kind::Universal);
    const std::vector<Trophy> trophies = {{"Pirates", 3}, {"Safe", 12}};
    State().Set("a.runs", 3);
    State().Set("a.speed", 0.1f);
    State().Set("a.rated", true);
    State().Set("a.name", "Ann \"Ace\"");
    State().Set("a.birthday", birthday);
    State().Set("a.trophies", trophies);
    State().Set("a.session", 5, false);
    CustomPrefs::SetDouble("b.exact", 0.1 + 0.2);

    Restart();
    EXPECT_EQ(State().TryGet<int>("a.runs"), std::nullopt);  // not before somebody asks
    EXPECT_EQ(State().Get("a.runs", 0), 3);
    EXPECT_EQ(State().Get("a.speed", 0.0f), 0.1f);
    EXPECT_TRUE(State().Get("a.rated", false));
    EXPECT_EQ(State().Get("a.name", ""), "Ann \"Ace\"");
    EXPECT_EQ(State().Get("a.birthday", DateTime()), birthday);
    EXPECT_EQ(State().Get("a.trophies", std::vector<Trophy>()), trophies);
    EXPECT_EQ(State().Get("a.session", 7), 7);
    EXPECT_EQ(CustomPrefs::GetDouble("b.exact"), 0.1 + 0.2);
}

TEST_F(StateTest, DamagedValuesReadAsTheFallback) {
    LogCapture log;
    for (const char* key : {"date", "number", "trophies"}) CustomPrefs::SetString(key, "{broken");
    const DateTime today(std::chrono::year(2024) / 7 / 5);
    EXPECT_EQ(CustomPrefs::GetDateTime("date", today), today);
    EXPECT_EQ(CustomPrefs::GetDouble("number", 2.5), 2.5);
    EXPECT_EQ(CustomPrefs::GetObjectValue("trophies", std::vector<Trophy>{{"Safe", 1}}).size(), 1u);
    EXPECT_EQ(log.Count(LogLevel::Warning), 3);

    // What is good of it is kept.
    CustomPrefs::SetString("trophy", R"({"name": "Safe", "level": "high"})");
    EXPECT_EQ(CustomPrefs::GetObjectValue<Trophy>("trophy"), (Trophy{"Safe", 0}));

    CustomPrefs::SetInt("switch", 2);
    EXPECT_FALSE(CustomPrefs::GetBool("switch", true));
}

TEST_F(StateTest, TheDeviceKeepsTextsOfItsOwn) {
    StorageUtility::Instance().Save("id", "7");
    Restart();
    EXPECT_EQ(StorageUtility::Instance().Load("id"), "7");
    StorageUtility::Instance().Remove("id");
    EXPECT_EQ(StorageUtility::Instance().Load("id"), "");
}

TEST_F(StateTest, PathsAreATree) {
    State().Set("a.b.c", 5);
    EXPECT_EQ(State().TryGet<int>("a.b"), std::nullopt);
    State().Remove("a.b");  // no value there, so what is below stays
    EXPECT_EQ(State().TryGet<int>("a.b.c"), 5);

    State().Set("a.b", 1);
    State().Set("a.bc", 2);
    State().Remove("a.b");
    EXPECT_EQ(State().TryGet<int>("a.b.c"), std::nullopt);
    EXPECT_EQ(State().TryGet<int>("a.bc"), 2);
}

TEST_F(StateTest, AWrongKindChangesNothing) {
    State().Set("runs", 3);
    EXPECT_THROW(State().Set("runs", "three"), InvalidCast);
    EXPECT_THROW(State().Get("runs", 3.0f), InvalidCast);
    EXPECT_EQ(CustomPrefs::GetInt("runs"), 3);
}

TEST_F(StateTest, ListenersHearOldAndNew) {
    std::string heard;
    const Subscription listener = State().AddListener<int>("runs", [&](const int& old, const int& now) {
        heard += std::to_string(old) + ">" + std::to_string(now) + " ";
    });
    State().Get("runs", 4);
    State().Set("runs", 5);
    State().Set("runs.today", 1);
    EXPECT_EQ(heard, "0>4 4>5 ");
}

TEST_F(StateTest, StatisticsOfANewPlayerAndAfterPlay) {
    StatisticsManager statistics;
    EXPECT_TRUE(statistics.IsSoundEnabled() && statistics.IsMusicEnabled() && statistics.IsVibrationEnabled());
    EXPECT_EQ(statistics.CurrentLevelNumber(), 1);
    EXPECT_EQ(statistics.SoftCurrency(), 0);
    EXPECT_FALSE(statistics.IsLocatedInChina());

    std::string levels;
    statistics.OnCurrentLevelChanged().Add([&](int level) { levels += std::to_string(level) + " "; });
    statistics.SetCurrentLevelNumber(1);
    statistics.SetCurrentLevelNumber(2);
    EXPECT_EQ(levels, "2 ");

    const struct {
        const char* country;
        bool isChina;
    } cases[] = {{"ch", false}, {"cn", true}, {"CN", true}};
    for (const auto& c : cases) {
        statistics.SetCountryCode(c.country);
        EXPECT_EQ(statistics.IsLocatedInChina(), c.isChina) << c.country;
    }
}

TEST_F(StateTest, TheStartUpTakesTheStateThatIsInUse) {
    State().Set("runs", 3, false);
    InitializationQueue::Instance().AddService<DataStateService>().Apply();
    EXPECT_EQ(State().TryGet<int>("runs"), 3);
}

TEST_F(StateTest, ObjectsMayBeMissingOrWrittenAsLiteJson) {
    CustomPrefs::SetObjectValue("best", std::optional<Trophy>());
    EXPECT_EQ(CustomPrefs::GetObjectValue("best", std::optional(Trophy{"Safe", 1})), (Trophy{"Safe", 1}));

    CustomPrefs::SetString("byLevel", R"({3:{"name":"Pirates"}})");
    EXPECT_EQ((CustomPrefs::GetObjectValue<Dictionary<int, Trophy>>("byLevel")[3].name), "Pirates");
    CustomPrefs::SetString("visits", R"([{"__type":"DateTime","iso":"2024-07-05T00:00:00Z"}])");
    EXPECT_EQ(CustomPrefs::GetObjectValue<std::vector<DateTime>>("visits"),
              std::vector{DateTime(std::chrono::year(2024) / 7 / 5)});
}

TEST_F(StateTest, ListenersEndByGroup) {
    DataState state;
    std::string heard;
    const Subscription lasting = state.AddListener("runs", [&](auto&, auto&) { heard += "lasting "; });
    state.Listen("shop");
    const Subscription ofShop = state.AddListener("runs", [&](auto&, auto&) { heard += "shop "; });
    state.Set("runs", 1, 0);
    state.Stop("shop");
    state.Set("runs", 2, 0);
    EXPECT_EQ(heard, "lasting shop lasting ");
}
