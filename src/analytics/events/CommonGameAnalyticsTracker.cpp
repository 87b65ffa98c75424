/*
 * Turns the course of a run into analytics events. Initialize handles the retention day, starts
 * the playtime count and opens a session before it subscribes to background changes, so the first
 * session start comes ahead of any finish. Retention keeps its state in CustomPrefs: the first
 * launch date and, for each event, a mark that it was sent.
 */
#include "analytics/events/CommonGameAnalyticsTracker.h"

#include "analytics/events/AnalyticsManager.h"
#include "analytics/events/CommonEvents.h"
#include "analytics/events/PlaytimeTimer.h"
#include "device/activity/XqApplicationStateRegister.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

constexpr const char* firstLaunchKey = "first_launch";

struct TrackedSessions {
    // Leaving is told on the plug-in's thread, as there may be no further frame; coming back on the main thread.
    void OnApplicationEnteredBackground(bool isInBackground) {
        if (isInBackground) {
            // The fraction is cut off: back at 40.0 and left at 100.7 gives 60 seconds.
            CommonEvents::SendSessionFinish(static_cast<int>(Time::SinceLaunch() - sessionStartTimeInSeconds));
        } else {
            sessionStartTimeInSeconds = Time::SinceLaunch();
            CommonEvents::SendSessionStart();
        }
    }

    // Atomic because the two branches of the handler run on different threads. It begins at 0, so
    // the first session is measured from the launch.
    std::atomic<double> sessionStartTimeInSeconds = 0;
    Subscription enteredBackground;
};
PerRun<TrackedSessions> trackedSessions;

}  // namespace

void CommonGameAnalyticsTracker::Initialize() {
    TrySendRetentionEvent();
    StartPlaytimeAnalytics();
    CommonEvents::SendSessionStart();
    trackedSessions->enteredBackground = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe(
        {&*trackedSessions, &TrackedSessions::OnApplicationEnteredBackground});
}

void CommonGameAnalyticsTracker::StartPlaytimeAnalytics() {
    SceneObject::Create("PlaytimeTimer").Add<PlaytimeTimer>().OnPlaytimeShouldBeSent.Add(&CommonEvents::SendPlaytime);
}

void CommonGameAnalyticsTracker::TrySendRetentionEvent() {
    const int64_t day = CurrentRetentionDay();
    const std::string name = RetentionEventName(day);
    // Without a first launch date the day is -1, so the very first call reaches the branch that
    // stores it. A day already reported gets there too, but finds a date and leaves it alone.
    if (day != -1 && IsRetentionEventAvailable(name)) {
        if (IAnalyticsManager* manager = AnalyticsManager::Instance()) manager->SendEvent(name);
        SaveRetentionEvent(name);
    } else if (FirstLaunchDate() == DateTime()) {
        SetFirstLaunchDate(DateTime::Now());
    }
}

int64_t CommonGameAnalyticsTracker::CurrentRetentionDay(DateTime now) {
    const DateTime firstLaunch = FirstLaunchDate();
    if (firstLaunch == DateTime() || now - firstLaunch < std::chrono::hours(FirstDayRetentionHoursOffset)) return -1;
    // Counts from the midnight before the first launch. After a first launch on Monday at 22:00,
    // Tuesday 01:00 is under 4 hours and has returned -1 above, while 02:00 gives 26 / 24 = 1.
    const int64_t day = (now - DateTime(firstLaunch.Day())) / std::chrono::days(1);
    return std::ranges::count(RetentionsDays, day) ? day : -1;
}

DateTime CommonGameAnalyticsTracker::FirstLaunchDate() { return CustomPrefs::GetDateTime(firstLaunchKey); }

void CommonGameAnalyticsTracker::SetFirstLaunchDate(DateTime date) {
    CustomPrefs::SetDateTime(firstLaunchKey, date);
    CustomPrefs::Save();
}

std::string CommonGameAnalyticsTracker::RetentionEventName(int64_t day) {
    return ReplaceAll(RetentionEventFormat, "{0}", std::to_string(day));
}

bool CommonGameAnalyticsTracker::IsRetentionEventAvailable(const std::string& name) {
    // The event's name is also its key, so a changed RetentionEventFormat would make events that
    // were already sent available again.
    return !CustomPrefs::GetBool(name);
}
void CommonGameAnalyticsTracker::SaveRetentionEvent(const std::string& name) { CustomPrefs::SetBool(name, true); }

}  // namespace Analytics
