#include "device/notifications/NotificationManager.h"

#include "device/activity/XqApplicationStateRegister.h"
#include "device/notifications/DeviceNotificationManager.h"
#include "device/notifications/DeviceNotificationSettings.h"
#include "engine/app/Application.h"
#include "engine/core/Run.h"
#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"

using namespace Engine;

namespace Tambrel {

static DateTime OneYearAfter(DateTime time) {
    std::chrono::year_month_day day = time.Day() + std::chrono::years(1);
    if (!day.ok()) day = day.year() / day.month() / std::chrono::last;
    return DateTime(day, time.TimeOfDay(), time.GetKind());
}

void NotificationManager::Describe(Describer<NotificationManager>& type) {
    InitQueueService<INotificationManager>(type, 6);
}
ENGINE_REGISTER(NotificationManager);

INotificationManager& NotificationManager::Instance() {
    static PerRun<NotificationManager> instance;
    return *instance;
}

void NotificationManager::InitializeService(IServiceContainer&, OnComplete onComplete, OnError) {
    onCompleteCallback = std::move(onComplete);
    Initialize();
}

void NotificationManager::Initialize() {
    {
        const std::lock_guard lock(mutex);
        productName = Application::Info().name;
    }
    enteredBackground = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe(
        {this, &NotificationManager::OnEnteredBackground});
    areNotificationsEnabled = CustomPrefs::GetBool(AreNotificationsEnabledKey,
                                                   DeviceNotificationSettings::Instance().defaultEnabledNotifications);
    if (areNotificationsEnabled) {
        DeviceNotificationManager::RegisterNotificationChannel();
        ClearAllNotifications();  // before the start-up goes on, or what the game registers at its start would go too
    }
    std::exchange(onCompleteCallback, nullptr)();
}

void NotificationManager::SetAreNotificationsEnabled(bool enabled) {
    if (enabled == areNotificationsEnabled) return;
    if (enabled) DeviceNotificationManager::RegisterNotificationChannel();  // a start without them didn't
    areNotificationsEnabled = enabled;
    CustomPrefs::SetBool(AreNotificationsEnabledKey, enabled);
}

INotificationManager::Identifiers NotificationManager::RegisteredNotificationsIdentifiers() const {
    const std::lock_guard lock(mutex);
    return registeredNotificationsIdentifiers;
}

bool NotificationManager::RegisterLocalNotification(const NotificationData& given) {
    const std::lock_guard lock(mutex);
    NotificationData data = given;
    data.fireDate = VerifyDate(data.fireDate);
    if (registeredNotificationsIdentifiers.Contains(data.notificationId)) {
        CustomDebug::LogWarning("Notification id already exists, notification " + data.notificationId +
                                " won't be set!");
        return false;
    }
    if (ReserveDays(data).empty()) return false;
    registeredNotificationsIdentifiers[data.notificationId] = {};
    registeredNotifications.push_back(std::move(data));
    return true;
}

void NotificationManager::UnregisterLocalNotification(const std::string& notificationId) {
    const std::lock_guard lock(mutex);
    const auto data = std::ranges::find(registeredNotifications, notificationId, &NotificationData::notificationId);
    if (data == registeredNotifications.end()) return;
    for (const std::string& number : registeredNotificationsIdentifiers.At(notificationId)) {
        DeviceNotificationManager::ClearNotification(number);
    }
    registeredNotificationsIdentifiers.Remove(notificationId);
    // Its later days stay taken until the next trip to the background.
    const auto first = std::ranges::find(notificationDates, data->fireDate);
    if (first != notificationDates.end()) notificationDates.erase(first);
    registeredNotifications.erase(data);
}

void NotificationManager::ClearAllNotifications() {
    const std::lock_guard lock(mutex);
    notificationDates.clear();
    registeredNotifications.clear();
    registeredNotificationsIdentifiers.Clear();
    DeviceNotificationManager::ClearAllNotifications();
}

void NotificationManager::OnEnteredBackground(bool isEnteredBackground) {
    const std::lock_guard lock(mutex);
    DeviceNotificationManager::ClearAllNotifications();
    notificationDates.clear();
    if (!isEnteredBackground || !areNotificationsEnabled) return;
    for (const NotificationData& data : registeredNotifications) {
        const std::string& title = data.notificationTitle.empty() ? productName : data.notificationTitle;
        for (const DateTime date : ReserveDays(data)) {
            registeredNotificationsIdentifiers[data.notificationId].push_back(
                DeviceNotificationManager::ScheduleLocalNotification(data.notificationId, title, data.notificationText,
                                                                     date, data.intentData));
        }
    }
}

std::vector<DateTime> NotificationManager::ReserveDays(const NotificationData& data) {
    std::vector<DateTime> reserved;
    for (int day = 0; day < data.notificationShowCount; ++day) {
        const DateTime date = data.fireDate + std::chrono::days(day);
        if (!CanRegisterNotificationForDate(date, data.notificationId)) continue;
        notificationDates.push_back(date);
        reserved.push_back(date);
    }
    return reserved;
}

// A time in the night moves to the first free hour of the morning. One in the day stays, free or not.
DateTime NotificationManager::VerifyDate(DateTime time) const {
    const int hour = TimeParts(time.TimeOfDay()).hours;
    if (hour >= MinNotificationHour && hour < MaxNotificationHour) return time;
    time = time + std::chrono::hours(MinNotificationHour - hour + (hour < MinNotificationHour ? 0 : HoursInDay));
    FindEmptyDateTime(time);
    return time;
}

bool NotificationManager::FindEmptyDateTime(DateTime& time) const {
    std::vector<DateTime> thatDay;
    std::ranges::copy_if(notificationDates, std::back_inserter(thatDay), [&](DateTime taken) {
        return taken.Day().day() == time.Day().day() && taken.Day().month() == time.Day().month();
    });
    DateTime free = time;
    if (!FindEmptyHour(thatDay, free) || TimeParts(free.TimeOfDay()).hours >= MaxNotificationHour) return false;
    time = free;
    return true;
}

bool NotificationManager::FindEmptyHour(const std::vector<DateTime>& reserved, DateTime& time) const {
    const std::chrono::year_month_day day = time.Day();
    while (std::ranges::any_of(reserved, [&](DateTime taken) { return AreTooClose(time, taken); })) {
        time = time + minHoursBetweenNotifications;
        if (time.Day() != day) return false;
    }
    return true;
}

bool NotificationManager::CanRegisterNotificationForDate(DateTime date, const std::string& id) const {
    const DateTime present = now();
    if (date <= present) {
        CustomDebug::LogWarning(Format("Notification date {0} is less than {1}, notification {2} won't be set!",
                                       date.ToText(), present.ToText(), id));
    } else if (date >= OneYearAfter(present)) {
        CustomDebug::LogWarning("Notification date is to big, notification " + id + " won't be set!");
    } else if (std::ranges::any_of(notificationDates, [&](DateTime taken) { return AreTooClose(date, taken); })) {
        CustomDebug::LogWarning("Time between notifications less, then minimal, notification " + id + " won't be set!");
    } else {
        return true;
    }
    return false;
}

bool NotificationManager::AreTooClose(DateTime a, DateTime b) const {
    return std::chrono::abs(a - b) < minHoursBetweenNotifications;
}

}  // namespace Tambrel
