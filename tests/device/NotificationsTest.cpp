/*
 * Checks how notifications are planned in the game and handed to the phone, with the present
 * manager, the older one and the demo's buttons. The present manager keeps its own list: it
 * schedules on the phone when the game goes to the background and withdraws everything on return,
 * so the tests minimise the game to see what would be sent. Its clock is the fixture's, which
 * makes the planning repeatable. The older manager and DeviceNotificationManager schedule on the
 * phone directly.
 */
#include "OnDesktop.h"
#include "device/notifications/DeviceNotificationManager.h"
#include "device/notifications/NotificationManager.h"
#include "device/notifications/obsolete/XqNotificationManager.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "framework/services/Services.h"

using namespace Engine;
using namespace Tambrel;

namespace {

// "06-01T10:00" in a year that is still to come.
DateTime In2100(const std::string& time) {
    // Takes the parsed clock reading over unchanged and marks it as local, so the hours in a test
    // are those that the player sees.
    return DateTime(DateTime::Parse("2100-" + time + ":00")->SinceYear1(), DateTime::Kind::Local);
}

struct DeviceNotifications : OnDesktop {
    DeviceNotifications() { manager.Initialize(); }

    // What the phone holds while the game is in the background, as "text 06-01T10:00".
    std::vector<std::string> SentInBackground() {
        // The list is read before the game comes back, because the return empties it.
        Minimise(true);
        std::vector<std::string> sent;
        for (const Notification& one : Notifications::Scheduled())
            sent.push_back(one.text + " " + one.time.ToText().substr(5, 11));
        Minimise(false);
        Settle();
        EXPECT_TRUE(Notifications::Scheduled().empty());
        return sent;
    }
    bool Register(const std::string& id, const std::string& time, int days = 1) {
        // The identifier is the text too, so the lists of what was sent can be read by it.
        return manager.RegisterLocalNotification({id, id, In2100(time), days});
    }

    const LogCapture log;
    DateTime now = In2100("06-01T23:30");
    // Asks for the time anew at each use, so a test moves the clock by assigning to now.
    NotificationManager manager{[this] { return now; }};
};

}  // namespace

// Times at night move to the next morning with their minutes kept: 05:20 becomes 10:20. By that
// rule 23:45 becomes 10:45, but that is only 30 minutes from the first one at 10:15, so it goes on
// to 11:45. Noon on the same day is then too close and is refused for one day; registered for two,
// it keeps just its second day.
TEST_F(DeviceNotifications, StayInTheDayAnHourApartAndWithinAYear) {
    EXPECT_TRUE(Register("first", "06-02T10:15"));
    EXPECT_TRUE(Register("night", "06-01T23:45"));
    EXPECT_TRUE(Register("dawn", "06-05T05:20"));
    EXPECT_FALSE(Register("close", "06-02T12:00"));
    EXPECT_TRUE(Register("close", "06-02T12:00", 2));
    // An identifier that is already registered is refused, even for a free time.
    EXPECT_FALSE(Register("first", "06-09T12:00"));
    EXPECT_FALSE(Register("past", "06-01T12:00"));
    EXPECT_FALSE(Register("never", "06-09T12:00", 0));
    EXPECT_THAT(SentInBackground(), testing::ElementsAre("first 06-02T10:15", "night 06-02T11:45", "dawn 06-05T10:20",
                                                         "close 06-03T12:00"));

    manager.ClearAllNotifications();
    // These twelve, on the hour from 10 to 21, fill the day, so one that has to move there from
    // the night finds no place.
    for (int hour = 10; hour < 22; ++hour)
        EXPECT_TRUE(Register(std::to_string(hour), "06-02T" + std::to_string(hour) + ":00"));
    EXPECT_FALSE(Register("no room", "06-02T03:00"));

    now = In2100("06-01T12:00");
    // The limit itself is outside: exactly 365 days ahead is refused, a second less is accepted.
    const DateTime inAYear = now + std::chrono::days(365);
    EXPECT_FALSE(manager.RegisterLocalNotification({"far", "", inAYear, 1}));
    EXPECT_TRUE(manager.RegisterLocalNotification({"far", "", inAYear - std::chrono::seconds(1), 1}));
}

TEST_F(DeviceNotifications, EachTripToTheBackgroundSendsWhatIsStillWanted) {
    Register("daily", "06-02T12:00", 3);
    Register("dropped", "06-04T15:00");
    manager.UnregisterLocalNotification("dropped");
    // Once unregistered, the identifier is free again, and the new time replaces the old.
    EXPECT_TRUE(Register("dropped", "06-04T15:30"));
    // Three days from 2 June reach to the 4th. At 13:00 on the 3rd, two of these noons are past,
    // so one is sent and one remains in the list.
    now = In2100("06-03T13:00");
    EXPECT_THAT(SentInBackground(), testing::ElementsAre("daily 06-04T12:00", "dropped 06-04T15:30"));
    EXPECT_EQ(manager.RegisteredNotificationsIdentifiers().At("daily").size(), 1u);

    Minimise(true);
    // Unregistering in the background also withdraws what the phone already holds, which leaves
    // the other one.
    manager.UnregisterLocalNotification("daily");
    EXPECT_EQ(Notifications::Scheduled().size(), 1u);
    Minimise(false);

    manager.SetAreNotificationsEnabled(false);
    EXPECT_TRUE(SentInBackground().empty());
    // A new manager must find the switch as the last one left it, and report its start within the
    // call.
    NotificationManager next;
    bool hasStarted = false;
    next.InitializeService(Services::Container(), [&] { hasStarted = true; }, {});
    EXPECT_TRUE(hasStarted);
    EXPECT_FALSE(next.AreNotificationsEnabled());
}

TEST_F(DeviceNotifications, RegisteringWhileThePluginsThreadSendsLosesNothing) {
    // Pausing and resuming in turn makes the manager send and withdraw while the list grows. The
    // noons are a day apart, so none of the twenty can be refused for its time, and a smaller
    // number at the end means that one was lost.
    for (int day = 10; day < 30; ++day) {
        Scene::RunPause(day % 2 == 0);
        Register(std::to_string(day), "06-" + std::to_string(day) + "T12:00");
    }
    Settle();
    EXPECT_EQ(SentInBackground().size(), 20u);
}

TEST_F(DeviceNotifications, OneWhoseTimeIsPastIsNotDelivered) {
    const DateTime past = DateTime::Now() - std::chrono::hours(2);
    // The caller still gets an identifier, though nothing is scheduled. The time is measured
    // against the real clock here, not the fixture's.
    EXPECT_NE(DeviceNotificationManager::ScheduleLocalNotification("", "Title", "Text", past, ""), "");
    EXPECT_TRUE(Notifications::Scheduled().empty());
}

TEST_F(DeviceNotifications, TheOlderManagerRepeatsByDaysAndCancelsByKey) {
    using Older = Obsolete::XqNotificationManager;
    Older::Init();
    // Two days make two entries, on 4 and 5 March; with the one built below that is three.
    Older::ScheduleLocalNotification("shop", "1", "Sale", "Now", In2100("03-04T15:06"), 2);
    Obsolete::NotificationDataBuilder builder;
    // The failed Build leaves the key and the title in the builder, so below just the identifier
    // and the date have to be added.
    EXPECT_THAT([&] { builder.SetKey("fair").SetTitle("Open").Build(); },
                testing::Throws<ArgumentMissing>(testing::Property(&ArgumentError::Argument, "Id")));
    Older::ScheduleLocalNotification(builder.SetId("2").SetFireDate(In2100("07-01T10:00")).Build());
    ASSERT_EQ(Notifications::Scheduled().size(), 3u);
    Older::CancelAllLocalNotification("fair");
    ASSERT_EQ(Notifications::Scheduled().size(), 2u);
    EXPECT_EQ(Notifications::Scheduled()[1].time, In2100("03-05T15:06"));
}

TEST_F(DeviceNotifications, TheOlderManagerTellsItsPluginHowEachLooks) {
    using Older = Obsolete::XqNotificationManager;
    std::string told;
    JavaMembers plugin("com.xqlibset.XqNotificationManager.XqNotificationManager");
    plugin.Method("XqNotificationInit", [] {});
    // Joins every argument into one text, with "none" for those that weren't given, so a swapped
    // or dropped argument shows in a single comparison.
    plugin.Method(
        "XqNotificationScheduleLocalNotification",
        [&](std::string key, std::string id, JavaText icon, JavaText viewIcon, JavaText background, std::string title,
            int titleColour, JavaText description, int descriptionColour, std::string date, int days, JavaText view) {
            const auto text = [](const JavaText& given) { return given.value_or("none"); };
            told = Join({key, id, text(icon), text(viewIcon), text(background), title, std::to_string(titleColour),
                         text(description), std::to_string(descriptionColour), date, std::to_string(days), text(view)},
                        "|");
        });
    // The plugin has to be defined before Init, which calls into it.
    JavaMachine::Define(std::move(plugin));
    Older::Init();
    Older::ScheduleLocalNotification("key", "id", "Title", "Text", *DateTime::Parse("2024-02-29T08:15:00"));
    // The colour is 0xFF000000 as a signed 32-bit number, opaque black. The date goes out with the
    // month first, and the number of days is 1 unless given.
    EXPECT_EQ(told, "key|id|none|none|none|Title|-16777216|Text|-16777216|02/29/2024 08:15:00|1|none");
}

TEST_F(DeviceNotifications, TheOneThatWasOpenedBringsItsData) {
    // Scheduling alone doesn't set this; it takes a notification that was opened.
    EXPECT_FALSE(DeviceNotificationManager::GetLastNotificationIntent());
    DeviceNotificationManager::ScheduleLocalNotification("", "Title", "Text", In2100("06-01T10:00"), "shop");
    Notifications::Open(Notifications::Scheduled().at(0).number);
    ASSERT_TRUE(DeviceNotificationManager::GetLastNotificationIntent());
    EXPECT_EQ(DeviceNotificationManager::GetLastNotificationIntent()->data, "shop");
}

TEST_F(DeviceNotifications, TheDemosButtonsRegisterAndClear) {
    const TestFolder content;
    content.Write("Demo.yaml", R"(
components:
- class: DemoNotificationController
  sendMinuteNotificationButton: Minute
  sendHourNotificationButton: Hour
  sendRepeatableMinuteNotificationButton: Daily
  clearNotificationsButton: Clear
children:
- {name: Minute, components: [RectTransform, Button]}
- {name: Hour, components: [RectTransform, Button]}
- {name: Daily, components: [RectTransform, Button]}
- {name: Clear, components: [RectTransform, Button]}
)");
    Resources::SetRoot(content);
    SceneObject& demo = Instantiate(Resources::Load<Template>("Demo")->Root());
    // Gives the new objects a step to start in before their buttons are clicked.
    runtime->Step();
    for (const auto& [button, id] : {std::pair{"Minute", "testId0"}, {"Hour", "testId1"}, {"Daily", "testId2"}}) {
        demo.Pose().Find(button)->Get<Button>()->Click();
        EXPECT_TRUE(NotificationManager::Instance().RegisteredNotificationsIdentifiers().Contains(id)) << button;
        // Clearing after each button shows that it works for every kind, and leaves the next
        // button an empty list.
        demo.Pose().Find("Clear")->Get<Button>()->Click();
        EXPECT_FALSE(NotificationManager::Instance().RegisteredNotificationsIdentifiers().Contains(id)) << button;
    }
}
