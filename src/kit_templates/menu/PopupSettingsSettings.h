#pragma once
#include "kit/items/IScreenSettings.h"

#include <functional>

namespace Kit {

// What the settings popup offers besides its switches.
class IPopupSettingsSettings : public IScreenSettings {
public:
    virtual bool IsPrivacyPolicyAvailable() const = 0;
};

// Unless the game says otherwise, the privacy button is for players who can be asked for consent.
class PopupSettingsSettings final : public IPopupSettingsSettings {
public:
    bool IsPrivacyPolicyAvailable() const override;

    std::function<bool()> isPrivacyPolicyAvailable;
};

}  // namespace Kit
