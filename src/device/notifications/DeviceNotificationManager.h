#pragma once
#include "engine/app/Notifications.h"
#include "engine/core/Event.h"

namespace Tambrel {

// The phone's notifications on the game's one channel, with the game's icons. Any thread may use it once the main one
// has registered the channel.
class DeviceNotificationManager {
public:
    static void Initialize(Engine::Delegate<> onCompleteCallback = nullptr);
    static void RegisterNotificationChannel();

    // The phone numbers notifications itself: the id isn't used, and the number comes back as text.
    static std::string ScheduleLocalNotification(const std::string& notificationId, const std::string& title,
                                                 const std::string& text, Engine::DateTime fireDate,
                                                 const std::string& intentData);
    static void ClearNotification(const std::string& identifier);
    static void ClearAllNotifications();  // also those that others have scheduled

    static std::optional<Engine::Notification> GetLastNotificationIntent();  // the one that opened the game
};

}  // namespace Tambrel
