#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Dictionary.h"
#include "engine/core/Event.h"
#include "framework/startup/IInitializableService.h"

#include <optional>
#include <vector>

namespace Tambrel {

// Dialogs of the phone's system, which work even when the game doesn't.
class ISystemPopupService {
public:
    virtual ~ISystemPopupService() = default;
    virtual void ShowPopupWithoutButtons(const std::string& title, const std::string& message) = 0;
    virtual void HidePopupWithoutButtons() = 0;
    virtual void ShowPopUp(const std::string& title, const std::string& message, const std::string& buttonTitle,
                           Engine::Delegate<> callback = nullptr) = 0;
    virtual void ShowPopUpWithTwoButtons(const std::string& title, const std::string& message,
                                         const std::string& firstButtonTitle, const std::string& secondButtonTitle,
                                         Engine::Delegate<> firstButtonCallback = nullptr,
                                         Engine::Delegate<> secondButtonCallback = nullptr,
                                         bool isVerticalLayout = true) = 0;
};

struct NotificationData {
    NotificationData(std::string id, std::string text, Engine::DateTime fireDate, int showCount, std::string title = {},
                     std::string intentData = {})
        : notificationId(std::move(id)),
          notificationTitle(std::move(title)),
          notificationText(std::move(text)),
          fireDate(fireDate),
          notificationShowCount(showCount),
          intentData(std::move(intentData)) {}

    std::string notificationId;
    std::string notificationTitle;  // empty: the name of the game
    std::string notificationText;
    Engine::DateTime fireDate;
    int notificationShowCount;  // on so many days in a row
    std::string intentData;
};

// Reminders that the phone shows while the game is closed.
class INotificationManager {
public:
    virtual ~INotificationManager() = default;
    virtual bool AreNotificationsEnabled() const = 0;
    virtual void SetAreNotificationsEnabled(bool enabled) = 0;
    // For each reminder's id the numbers by which the phone knows it.
    using Identifiers = Engine::Dictionary<std::string, std::vector<std::string>>;
    virtual Identifiers RegisteredNotificationsIdentifiers() const = 0;
    virtual void Initialize() = 0;
    virtual bool RegisterLocalNotification(const NotificationData& data) = 0;
    virtual void UnregisterLocalNotification(const std::string& notificationId) = 0;
    virtual void ClearAllNotifications() = 0;
};

// On Huawei's phones the advertising identifier comes from here.
class IHuaweiServices : public IInitializableService {
public:
    virtual std::optional<std::string> GetAdvertisingIdentifier() = 0;
};

}  // namespace Tambrel
