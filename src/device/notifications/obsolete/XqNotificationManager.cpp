/*
 * Hands notifications to the Android plug-in through static Java calls. Init reads the look from
 * the settings asset and keeps it in state for the run, and scheduling joins that stored look with
 * the data of one notification. The overload with separate values goes through the builder and
 * ends in the same Java call as the one that takes a record.
 */
#include "device/notifications/obsolete/XqNotificationManager.h"

#include "device/bridge/XqAndroidJavaSingletone.h"

using namespace Engine;

namespace Tambrel::Obsolete {

namespace {

using NotificationClass = XqAndroidJavaSingletone<XqNotificationManager>;

// Holds texture names and colours as integers, the form in which the plug-in takes them, so that
// scheduling needn't go back to the settings asset.
struct NotificationLook {
    JavaText notificationIconTextureName, viewIconTextureName, viewBackgroundTextureName;
    int32_t titleColor = 0, descriptionColor = 0;
};
PerRun<NotificationLook> notificationLook;

// A texture that isn't set gives no text at all, rather than an empty name.
JavaText NameOfTexture(const XqNotificationSettings::Texture& texture) {
    return texture ? JavaText(texture->Name()) : std::nullopt;
}

// "02/29/2024 08:15:00", whatever the phone's language.
std::string ToGeneralDateText(DateTime time) {
    // The parts are numbers put in fixed places, month first and padded with zeros. The text
    // carries neither a time zone nor fractions of a second, so Java gets only the clock reading.
    const std::chrono::year_month_day day = time.Day();
    const TimeParts clock(time.TimeOfDay());
    return Format("{0:D2}/{1:D2}/{2:D4} {3:D2}:{4:D2}:{5:D2}", static_cast<unsigned>(day.month()),
                  static_cast<unsigned>(day.day()), static_cast<int>(day.year()), clock.hours, clock.minutes,
                  clock.seconds);
}

}  // namespace

void XqNotificationSettings::Describe(Describer<XqNotificationSettings>& type) {
    using Self = XqNotificationSettings;
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(Self, notificationIconTexture, viewIconTexture, viewBackgroundTexture, titleColor, descriptionColor);
}
ENGINE_REGISTER(XqNotificationSettings);

// Has to run before the first scheduling, which reads what is stored here. Later changes to the
// settings don't reach notifications until it runs again.
void XqNotificationManager::Init() {
    const XqNotificationSettings& settings = XqNotificationSettings::Instance();
    *notificationLook = {NameOfTexture(settings.NotificationIconTexture()), NameOfTexture(settings.ViewIconTexture()),
                         NameOfTexture(settings.ViewBackgroundTexture()),
                         Color32Extension::ToInt(settings.TitleColor()),
                         Color32Extension::ToInt(settings.DescriptionColor())};
    NotificationClass::CallStatic(MethodInit);
}

void XqNotificationManager::ScheduleLocalNotification(const std::string& notificationKey,
                                                      const std::string& notificationId, const std::string& title,
                                                      const std::string& description, DateTime fireDate,
                                                      int daysRepeat) {
    // The custom view class stays unset on this way; a caller who needs one has to build the
    // record and use the other overload.
    NotificationDataBuilder builder;
    builder.SetKey(notificationKey).SetId(notificationId).SetTitle(title).SetDescription(description);
    ScheduleLocalNotification(builder.SetFireDate(fireDate).SetDaysRepeat(daysRepeat).Build());
}

void XqNotificationManager::ScheduleLocalNotification(const NotificationData& data) {
    const NotificationLook& look = *notificationLook;
    // The arguments go by position, with look and data mixed, so their order has to match the
    // parameters of the Java method. The description, the texture names and the view class may be
    // passed as no text.
    NotificationClass::CallStatic(
        MethodScheduleLocalNotification,
        {data.Key(), data.Id(), look.notificationIconTextureName, look.viewIconTextureName,
         look.viewBackgroundTextureName, data.Title(), look.titleColor, data.Description(), look.descriptionColor,
         ToGeneralDateText(data.FireDate()), data.DaysRepeat(), data.CustomViewFactoryClassName()});
}

void XqNotificationManager::CancelAllLocalNotification(const std::string& notificationKey) {
    NotificationClass::CallStatic(MethodCancelAllLocalNotificationWithKey, {notificationKey});
}

}  // namespace Tambrel::Obsolete
