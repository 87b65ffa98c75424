/*
 * Declares the settings asset with the pictures and colours of notifications, and the static calls
 * that reach the plug-in. The asset stores engine colours and hands them out as bytes, which Init
 * turns into integers for Java. Init comes first, then scheduling, and cancelling takes the key
 * that a notification was scheduled with.
 */
#pragma once
#include "device/notifications/obsolete/NotificationDataBuilder.h"
#include "engine/drawing/Picture.h"
#include "framework/extensions/ColorExtension.h"
#include "framework/singletons/AssetSingleton.h"

#include <bit>

namespace Tambrel::Obsolete {

// How the plug-in's notifications look.
class XqNotificationSettings final : public AssetSingleton<XqNotificationSettings> {
public:
    using Texture = std::shared_ptr<Engine::Picture>;

    static void Describe(Engine::Describer<XqNotificationSettings>& type);

    const Texture& NotificationIconTexture() const { return notificationIconTexture; }
    const Texture& ViewIconTexture() const { return viewIconTexture; }
    const Texture& ViewBackgroundTexture() const { return viewBackgroundTexture; }
    Color32 TitleColor() const { return InBytes(titleColor); }
    Color32 DescriptionColor() const { return InBytes(descriptionColor); }

private:
    // The cast compiles only while both types have the same size and can be copied trivially. It
    // matches bytes by position, so both types must keep their channels in the same order.
    static Color32 InBytes(const Engine::Colour& colour) { return std::bit_cast<Color32>(colour.ToBytes()); }

    // Each may be null, and its name then goes to Java as no text.
    Texture notificationIconTexture, viewIconTexture, viewBackgroundTexture;
    Engine::Colour titleColor = Engine::Colour::Black, descriptionColor = Engine::Colour::Black;
};

// The older way to notifications, straight through their plug-in. New code uses DeviceNotificationManager.
class XqNotificationManager {
public:
    // These texts name static Java methods, so the compiler doesn't notice when a method is
    // renamed on one side only.
    static constexpr const char* MethodInit = "XqNotificationInit";
    static constexpr const char* MethodScheduleLocalNotification = "XqNotificationScheduleLocalNotification";
    static constexpr const char* MethodCancelAllLocalNotificationWithKey =
        "XqNotificationCancelAllLocalNotificationWithKey";

    static void Init();  // without it notifications have neither pictures nor colours

    static void ScheduleLocalNotification(const std::string& notificationKey, const std::string& notificationId,
                                          const std::string& title, const std::string& description,
                                          Engine::DateTime fireDate, int daysRepeat = 1);
    static void ScheduleLocalNotification(const NotificationData& data);
    static void CancelAllLocalNotification(const std::string& notificationKey);
};

}  // namespace Tambrel::Obsolete
