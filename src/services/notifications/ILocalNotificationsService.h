#pragma once

namespace Tambrel {

// Reminders for the time when the game is closed.
class ILocalNotificationsService {
public:
    virtual ~ILocalNotificationsService() = default;

    // Puts fresh ones in place of those from the last start.
    virtual void Start() = 0;
};

}  // namespace Tambrel
