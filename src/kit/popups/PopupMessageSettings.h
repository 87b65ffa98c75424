#pragma once
#include "engine/core/Event.h"
#include "kit/items/IScreenSettings.h"

#include <optional>
#include <string>

namespace Kit {

// What a message popup is opened with.
class IPopupMessageSettings : public IScreenSettings {
public:
    virtual std::optional<std::string> Message() const = 0;  // none: something went wrong. An empty one shows empty.
    virtual Engine::Delegate<> HideCallback() const = 0;     // when the player has read it
};

class PopupMessageSettings final : public IPopupMessageSettings {
public:
    explicit PopupMessageSettings(std::optional<std::string> message = {}, Engine::Delegate<> hideCallback = {})
        : message(std::move(message)), hideCallback(std::move(hideCallback)) {}

    std::optional<std::string> Message() const override { return message; }
    void SetMessage(std::optional<std::string> text) { message = std::move(text); }
    Engine::Delegate<> HideCallback() const override { return hideCallback; }
    void SetHideCallback(Engine::Delegate<> callback) { hideCallback = std::move(callback); }

private:
    std::optional<std::string> message;
    Engine::Delegate<> hideCallback;
};

}  // namespace Kit
