#pragma once
#include "engine/core/DateTime.h"

#include <optional>
#include <string>
#include <vector>

namespace Engine {

enum class NotificationImportance { None = 0, Low = 2, Default = 3, High = 4 };

struct NotificationChannel {
    std::string id, name, description;  // the player can switch each channel off in the phone's settings
    NotificationImportance importance = NotificationImportance::Default;
};

struct Notification {
    std::string title, text;
    std::string smallIcon, largeIcon;  // by the names that the application's package gives them
    DateTime time;                     // when it is shown
    std::string data;                  // comes back when the player opens it
    std::string channel;
    int number = 0;  // given when it is scheduled
};

// Messages that the phone shows while the game is closed. They are kept in a file from run to run; the phone's own
// service takes them from there. Works from any thread.
class Notifications {
public:
    static void Register(const NotificationChannel& channel);
    // Its number, to cancel it with; an error when the channel isn't registered. One whose time is past is never shown.
    static int Schedule(Notification notification);
    static void Cancel(int number);
    static void CancelAll();

    static std::vector<Notification> Scheduled();

    // The one that brought the player into the game last.
    static std::optional<Notification> LastOpened();
    static void Open(int number);  // what the phone does when the player taps on it
};

}  // namespace Engine
