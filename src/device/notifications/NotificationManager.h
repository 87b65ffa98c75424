#pragma once
#include "engine/describe/Class.h"
#include "framework/contracts/Device.h"

#include <mutex>

namespace Tambrel {

// Keeps the reminders that were registered within the day, an hour apart and less than a year ahead. They are on the
// phone only while the game is in the background.
class NotificationManager final : public INotificationManager, public IInitializableService {
public:
    static constexpr const char* AreNotificationsEnabledKey = "are_notifications_enabled";
    static constexpr int MinNotificationHour = 10, MaxNotificationHour = 22, HoursInDay = 24;

    static void Describe(Engine::Describer<NotificationManager>& type);
    static INotificationManager& Instance();  // not the one that the start-up makes

    NotificationManager() = default;
    explicit NotificationManager(std::function<Engine::DateTime()> localClock) : now(std::move(localClock)) {}

    void InitializeService(IServiceContainer& container, OnComplete onComplete, OnError onError) override;
    void Initialize() override;

    bool AreNotificationsEnabled() const override { return areNotificationsEnabled; }
    void SetAreNotificationsEnabled(bool enabled) override;  // counts from the next trip to the background

    Identifiers RegisteredNotificationsIdentifiers() const override;
    // False when its id is taken, or none of its days is free.
    bool RegisterLocalNotification(const NotificationData& data) override;
    void UnregisterLocalNotification(const std::string& notificationId) override;
    void ClearAllNotifications() override;

private:
    void OnEnteredBackground(bool isEnteredBackground);

    // With the mutex held.
    std::vector<Engine::DateTime> ReserveDays(const NotificationData& data);
    Engine::DateTime VerifyDate(Engine::DateTime time) const;
    bool FindEmptyDateTime(Engine::DateTime& time) const;
    bool FindEmptyHour(const std::vector<Engine::DateTime>& reserved, Engine::DateTime& time) const;
    bool CanRegisterNotificationForDate(Engine::DateTime date, const std::string& id) const;
    bool AreTooClose(Engine::DateTime a, Engine::DateTime b) const;

    static constexpr std::chrono::hours minHoursBetweenNotifications{1};
    std::function<Engine::DateTime()> now = &Engine::DateTime::Now;
    std::atomic<bool> areNotificationsEnabled = true;
    OnComplete onCompleteCallback;

    mutable std::mutex mutex;  // of what follows: the background is told on the plug-in's thread
    std::string productName;
    std::vector<NotificationData> registeredNotifications;  // each with its first date as it was moved
    Identifiers registeredNotificationsIdentifiers;
    std::vector<Engine::DateTime> notificationDates;  // the times that are taken

    Engine::Subscription enteredBackground;
};

}  // namespace Tambrel
