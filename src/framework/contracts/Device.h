#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Dictionary.h"
#include "engine/core/Event.h"

#include <vector>

namespace Tambrel {

// Dialogs of the phone's system, which work even when the game doesn't.
class ISystemPopupService {
public:
    virtual ~ISystemPopupService() = default;
    virtual void ShowPopupWithoutButtons(const std::string& title, const std::string& message) = 0;
    virtual void HidePopupWithoutButtons() = 0;
    virtual void ShowPopUp(const std::string& title, const std::string& message, const std::string& buttonTitle,
                           Engine::Delegate<> onButton) = 0;
    virtual void ShowPopUpWithTwoButtons(const std::string& title, const std::string& message,
                                         const std::string& firstButtonTitle, const std::string& secondButtonTitle,
                                         Engine::Delegate<> onFirstButton, Engine::Delegate<> onSecondButton,
                                         bool isVerticalLayout) = 0;
};

struct NotificationData {
    std::string notificationId;
    std::string notificationTitle;
    std::string notificationText;
    Engine::DateTime fireDate;
    int notificationShowCount = 1;
    std::string intentData;
};

// Reminders that the phone shows while the game is closed.
class INotificationManager {
public:
    virtual ~INotificationManager() = default;
    virtual bool AreNotificationsEnabled() const = 0;
    virtual void SetAreNotificationsEnabled(bool enabled) = 0;
    // By the id of their data, the numbers that the phone knows them by.
    using Identifiers = Engine::Dictionary<std::string, std::vector<std::string>>;
    virtual const Identifiers& RegisteredNotificationsIdentifiers() const = 0;
    virtual bool RegisterLocalNotification(const NotificationData& data) = 0;
    virtual void UnregisterLocalNotification(const std::string& notificationId) = 0;
    virtual void ClearAllNotifications() = 0;
};

// On Huawei's phones the advertising identifier comes from here.
class IHuaweiServices {
public:
    virtual ~IHuaweiServices() = default;
    virtual std::string GetAdvertisingIdentifier() = 0;
};

}  // namespace Tambrel
