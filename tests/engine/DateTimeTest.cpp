/*
 * Checks that a DateTime comes back from stored numbers and from text with its time and kind, and
 * that Unix seconds count from the right instant. The fixture sets the time zone of the whole
 * process around each test, because local times are converted through it and the expected numbers
 * depend on it. Equality compares the time alone, so kinds are compared separately.
 */
#include "engine/core/DateTime.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

using namespace Engine;
using namespace std::chrono_literals;
using Kind = DateTime::Kind;

namespace {

// The clocks of central Europe: an hour ahead, two in summer.
struct DateTimeTest : testing::Test {
    // POSIX writes the offset that leads from local time to UTC, so an hour ahead is -1.
    void SetUp() override { SetZone("CET-1CEST,M3.5.0,M10.5.0/3"); }
    void TearDown() override { SetZone("UTC0"); }
    static void SetZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
};

constexpr std::chrono::year_month_day summerDay{std::chrono::year(2024), std::chrono::July, std::chrono::day(5)};

}  // namespace

TEST_F(DateTimeTest, StoredNumbersKeepTimeAndKind) {
    struct Case {
        const char* name;
        DateTime time;
        int64_t stored;
    };
    // The top two bits hold the kind, and the rest counts steps of 100 ns from year 1. INT64_MIN
    // sets the top bit for local time, and 72,000,000,000 steps fewer are the two hours.
    const Case cases[] = {
        {"none", DateTime(), 0},
        {"start of Unix time", DateTime::FromUnixSeconds(0), 5233041986427387904},
        {"any summer day", DateTime(summerDay, 12h), 638557776000000000},
        // Two hours earlier as an instant.
        {"a summer day here", DateTime(summerDay, 12h, Kind::Local), 638557704000000000 + INT64_MIN},
    };
    for (const Case& c : cases) {
        EXPECT_EQ(c.time.ToStored(), c.stored) << c.name;
        const auto back = DateTime::FromStored(c.stored);
        ASSERT_TRUE(back) << c.name;
        EXPECT_EQ(*back, c.time) << c.name;
        EXPECT_EQ(back->GetKind(), c.time.GetKind()) << c.name;
    }

    // Half past midnight on the first day is 23:30 of the day before in UTC, so the stored instant
    // lies before the count begins and must still come back.
    const auto firstDay = DateTime::FromStored(DateTime(TimeSpan(30min), Kind::Local).ToStored());
    EXPECT_EQ(firstDay, DateTime(TimeSpan(30min)));
    EXPECT_FALSE(DateTime::FromStored(INT64_MAX));

    // The number holds the instant, 10:00 in UTC, which is 19:00 nine hours ahead.
    SetZone("JST-9");
    EXPECT_EQ(DateTime::FromStored(cases[3].stored), DateTime(summerDay, 19h));
}

TEST_F(DateTimeTest, TextsComeBackAsWritten) {
    const struct {
        const char* text;
        DateTime time;
    } cases[] = {
        {"2024-07-05T12:00:00", DateTime(summerDay, 12h)},
        {"2024-07-05T12:00:00.25Z", DateTime(summerDay, 12h + 250ms, Kind::Universal)},
        {"2024-07-05T00:30:00+02:00", DateTime(summerDay, 30min, Kind::Local)},
        {"0001-01-01T00:00:00", DateTime()},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(c.time.ToText(), c.text);
        const auto parsed = DateTime::Parse(c.text);
        ASSERT_TRUE(parsed) << c.text;
        EXPECT_EQ(*parsed, c.time) << c.text;
        EXPECT_EQ(parsed->GetKind(), c.time.GetKind()) << c.text;
    }
    EXPECT_EQ(DateTime::Parse("2024-07-05"), DateTime(summerDay));
    // 14:30 in UTC, so 16:30 in the fixture's summer.
    EXPECT_EQ(DateTime::Parse("2024-07-05T10:00:00-04:30"), DateTime(summerDay, 16h + 30min));
    for (const char* wrong : {"", "today", "2024-02-30", "2024-07-05T25:00:00", "2024-07-05T12:00:00.Z",
                              "2024-07-05T12:00:00Zulu", "2024-07-05T12:00:00+2"}) {
        EXPECT_FALSE(DateTime::Parse(wrong)) << wrong;
    }
}

TEST_F(DateTimeTest, UnixSecondsAreThoseOfTheInstant) {
    EXPECT_EQ(DateTime(summerDay, 12h, Kind::Local).ToUnixSeconds(), 1720173600);
    // Parts of a second are rounded down, also before 1970: -0.001 gives -1, not 0.
    EXPECT_EQ((DateTime::FromUnixSeconds(1) + 900ms).ToUnixSeconds(), 1);
    EXPECT_EQ((DateTime::FromUnixSeconds(0) - 1ms).ToUnixSeconds(), -1);
}
