#include "device/notifications/DeviceNotificationManager.h"

#include "device/notifications/DeviceNotificationSettings.h"
#include "engine/core/Run.h"
#include "engine/core/Text.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Only the main thread may load settings.
struct NotificationIcons {
    std::string small = DeviceNotificationSettings::Instance().smallIconName;
    std::string large = DeviceNotificationSettings::Instance().largeIconName;
};
PerRun<NotificationIcons> notificationIcons;

}  // namespace

void DeviceNotificationSettings::Describe(Describer<DeviceNotificationSettings>& type) {
    using Self = DeviceNotificationSettings;
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(Self, defaultEnabledNotifications, smallIconName, largeIconName, showInForeground, autoSendRequest);
}
ENGINE_REGISTER(DeviceNotificationSettings);

void DeviceNotificationManager::Initialize(Delegate<> onCompleteCallback) {
    RegisterNotificationChannel();
    onCompleteCallback();
}

void DeviceNotificationManager::RegisterNotificationChannel() {
    using Settings = DeviceNotificationSettings;
    notificationIcons.Get();
    Notifications::Register({Settings::ChannelId, Settings::ChannelName, Settings::ChannelDescription});
}

std::string DeviceNotificationManager::ScheduleLocalNotification(const std::string&, const std::string& title,
                                                                 const std::string& text, DateTime fireDate,
                                                                 const std::string& intentData) {
    return std::to_string(Notifications::Schedule({title, text, notificationIcons->small, notificationIcons->large,
                                                   fireDate, intentData, DeviceNotificationSettings::ChannelId}));
}

void DeviceNotificationManager::ClearNotification(const std::string& identifier) {
    const int64_t number = ParseInteger(identifier).value_or(0);
    Notifications::Cancel(std::in_range<int>(number) ? static_cast<int>(number) : 0);
}

void DeviceNotificationManager::ClearAllNotifications() { Notifications::CancelAll(); }

std::optional<Notification> DeviceNotificationManager::GetLastNotificationIntent() {
    return Notifications::LastOpened();
}

}  // namespace Tambrel
