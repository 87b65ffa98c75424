#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"

#include <string>

namespace Tambrel {

// Asks the player for consent and tells it to all who need it. Services that start without one count consent as given.
class IPrivacyManager {
public:
    virtual ~IPrivacyManager() = default;
};

ENGINE_ENUM(UserAuthorizationStatus, int, NotDetermined = 0, Restricted = 1, Denied = 2, Authorized = 3)

// The system's own question whether the player may be tracked.
class IAtTrackingManager {
public:
    virtual ~IAtTrackingManager() = default;
    virtual UserAuthorizationStatus AuthorizationStatus() const = 0;
    virtual void Initialize(Engine::Delegate<> onComplete) = 0;
};

ENGINE_ENUM(SystemPopupType, int, None = 0, First = 1, Second = 2)

struct PopupContentTexts {
    PopupContentTexts& WithHeader(std::string text);
    PopupContentTexts& WithMessage(std::string text);
    PopupContentTexts& WithFirstButtonText(std::string text);
    PopupContentTexts& WithSecondButtonText(std::string text);
    void UpdateAll(std::string header, std::string message, std::string firstButtonText, std::string secondButtonText);

    std::string Header, Message, FirstButtonText, SecondButtonText;
};

// The texts of the two consent popups.
class IPrivacyPopupContentTexts {
public:
    virtual ~IPrivacyPopupContentTexts() = default;
    virtual Engine::Event<>& OnSystemPopupsContentTextsChanged() = 0;
    virtual const PopupContentTexts& FirstSystemPopupContentTexts() const = 0;
    virtual const PopupContentTexts& SecondSystemPopupContentTexts() const = 0;
    virtual const PopupContentTexts* OfType(SystemPopupType systemPopupType) const = 0;  // null for None
};

// A base for those who supply them.
class PrivacyPopupContentTexts : public IPrivacyPopupContentTexts {
public:
    const PopupContentTexts* OfType(SystemPopupType systemPopupType) const override;
};

}  // namespace Tambrel
