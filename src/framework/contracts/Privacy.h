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

struct PopupContentTexts {
    std::string header, message, firstButtonText, secondButtonText;
};

// The texts of the two consent popups.
class IPrivacyPopupContentTexts {
public:
    virtual ~IPrivacyPopupContentTexts() = default;
    virtual Engine::Event<>& OnSystemPopupsContentTextsChanged() = 0;
    virtual const PopupContentTexts& FirstSystemPopupContentTexts() const = 0;
    virtual const PopupContentTexts& SecondSystemPopupContentTexts() const = 0;
};

}  // namespace Tambrel
