#include "TestFolder.h"
#include "engine/app/Application.h"
#include "engine/app/Haptics.h"
#include "engine/app/Notifications.h"
#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

struct ApplicationTest : testing::Test {
    TestFolder folder;
    RuntimeSettings settings{.dataFolder = folder};
};

}  // namespace

TEST_F(ApplicationTest, AnInstallationKeepsItsIdentifiers) {
    std::string device, advertising;
    {
        Runtime first(settings);
        device = Application::DeviceId();
        advertising = Application::AdvertisingId().value();
        EXPECT_EQ(device.size(), 36u);
        EXPECT_NE(device, advertising);
        Application::RefuseAdvertisingId(true);
        EXPECT_FALSE(Application::AdvertisingId());
    }
    {
        Runtime second(settings);
        EXPECT_EQ(Application::DeviceId(), device);
        EXPECT_EQ(Application::AdvertisingId(), advertising);
    }
    Runtime other;
    EXPECT_NE(Application::DeviceId(), device);
}

TEST_F(ApplicationTest, NotificationsOutliveTheRun) {
    const DateTime tomorrow = DateTime::UtcNow() + std::chrono::hours(24);
    int kept = 0;
    {
        Runtime first(settings);
        EXPECT_THROW(Notifications::Schedule({.title = "lost", .channel = "nobody's"}), InvalidOperation);
        Notifications::Register({"news", "News", "What is new at the fair"});
        const int cancelled = Notifications::Schedule({.title = "cancelled", .channel = "news"});
        kept = Notifications::Schedule({.title = "Spin!", .time = tomorrow, .data = "wheel", .channel = "news"});
        EXPECT_NE(cancelled, kept);
        Notifications::Cancel(cancelled);
        EXPECT_FALSE(Notifications::LastOpened());
    }
    Runtime second(settings);
    ASSERT_EQ(Notifications::Scheduled().size(), 1u);
    EXPECT_EQ(Notifications::Scheduled()[0].time, tomorrow);
    Notifications::Open(kept);
    EXPECT_EQ(Notifications::LastOpened().value().data, "wheel");
    EXPECT_TRUE(Notifications::Scheduled().empty());
    EXPECT_GT(Notifications::Schedule({.channel = "news"}), kept);
    Notifications::CancelAll();
    EXPECT_TRUE(Notifications::Scheduled().empty());
}

TEST_F(ApplicationTest, DamagedNotificationsAreReplacedByTheNext) {
    folder.Write("notifications.json", "{torn");
    const LogCapture log;
    for (const size_t count : {0, 1}) {
        Runtime runtime(settings);
        EXPECT_EQ(Notifications::Scheduled().size(), count);
        EXPECT_EQ(log.Count(LogLevel::Warning), 1) << log.Text();
        Notifications::Register({"news", "News", "What is new at the fair"});
        Notifications::Schedule({.time = DateTime::UtcNow() + std::chrono::hours(24), .channel = "news"});
    }
}

TEST_F(ApplicationTest, WithoutAMotorHapticsAreCounted) {
    Runtime runtime(settings);
    LogCapture log;
    Haptics::Play(HapticKind::Success);
    Haptics::Play(HapticKind::Success);
    Haptics::Play(HapticKind::None);
    EXPECT_EQ(Haptics::Count(HapticKind::Success), 2);
    EXPECT_TRUE(log.Contains("Success (2)"));
    EXPECT_FALSE(log.Contains("None"));
}

TEST_F(ApplicationTest, AnswersForThePhone) {
    Runtime runtime(settings);
    EXPECT_EQ(Application::Info().name, "Tambrel");
    EXPECT_EQ(Application::ScreenSize(), Vector2(1080, 1920));
    Application::PretendReachability(Reachability::Carrier);
    EXPECT_EQ(Application::Reachability(), Reachability::Carrier);
    Application::OpenAddress("https://example.com/privacy");
    EXPECT_EQ(Application::LastOpenedAddress(), "https://example.com/privacy");
}
