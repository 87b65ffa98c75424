// Keeps the plug-in's notifications with the engine's, on a channel for each key.
#include "desktop/plugins/Plugins.h"
#include "engine/app/Notifications.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/TextPattern.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace Desktop {

namespace {

std::string ChannelOfKey(const std::string& key) { return "plugin/" + key; }

DateTime ReadGeneralDate(const std::string& text) {
    const auto match = TextPattern(R"(^(\d\d)/(\d\d)/(\d{4}) (\d\d:\d\d:\d\d)$)").FirstIn(text);
    const auto date = match ? DateTime::Parse(Format("{2}-{0}-{1}T{3}", match->groups[1], match->groups[2],
                                                     match->groups[3], match->groups[4]))
                            : std::nullopt;
    if (!date) throw JavaError("\"" + text + "\" is no date.");
    return DateTime(date->SinceYear1(), DateTime::Kind::Local);
}

template <class Predicate>
void CancelOfKey(const std::string& key, Predicate isMeant) {
    for (const Notification& one : Notifications::Scheduled()) {
        if (one.channel == ChannelOfKey(key) && isMeant(one)) Notifications::Cancel(one.number);
    }
}

// A desktop's notifications have no views, backgrounds or colours of their own.
void ScheduleOfKey(std::string key, std::string id, std::string icon, std::string viewIcon, JavaText /*background*/,
                   std::string title, int /*titleColor*/, std::string description, int /*descriptionColor*/,
                   std::string fireDate, int daysRepeat, JavaText /*viewFactory*/) {
    const DateTime first = ReadGeneralDate(fireDate);
    Notifications::Register({ChannelOfKey(key), key, ""});
    CancelOfKey(key, [&](const Notification& one) { return one.data == id; });
    for (int day = 0; day < daysRepeat; ++day) {
        Notifications::Schedule(
            {title, description, icon, viewIcon, first + std::chrono::days(day), id, ChannelOfKey(key)});
    }
}

}  // namespace

void InstallNotificationPlugin() {
    JavaMembers plugin("com.xqlibset.XqNotificationManager.XqNotificationManager");
    plugin.Method("XqNotificationInit", [] {});  // channels are made as their keys come
    plugin.Method("XqNotificationScheduleLocalNotification", &ScheduleOfKey);
    plugin.Method("XqNotificationCancelAllLocalNotificationWithKey",
                  [](std::string key) { CancelOfKey(key, [](const Notification&) { return true; }); });
    JavaMachine::Define(std::move(plugin));
}

}  // namespace Desktop
