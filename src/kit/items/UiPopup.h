#pragma once
#include "kit/items/UiBaseItem.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Kit::UiPopupType {

inline constexpr const char* Common = "Common";
inline constexpr const char* RateUs = "RateUs";
inline constexpr const char* NoInternet = "NoInternet";
inline constexpr const char* Settings = "Settings";
inline constexpr const char* Message = "Message";
inline constexpr const char* Unlock = "Unlock";
inline constexpr const char* NewItemUnlock = "NewItemUnlock";
inline constexpr const char* RewardTickets = "RewardTickets";

// The name of a popup: one of those above, or a game's own. Content writes it as plain text.
struct PopupDefinition {
    PopupDefinition() = default;
    PopupDefinition(std::string name) : popupType(std::move(name)) {}
    PopupDefinition(const char* name) : popupType(name) {}
    explicit operator const std::string&() const { return popupType; }
    bool operator==(const PopupDefinition&) const = default;

    const std::string& ToText() const { return popupType; }
    static std::optional<PopupDefinition> Parse(std::string_view text) { return PopupDefinition(std::string(text)); }

    std::string popupType;
};

}  // namespace Kit::UiPopupType

template <>
struct std::hash<Kit::UiPopupType::PopupDefinition> {
    size_t operator()(const Kit::UiPopupType::PopupDefinition& definition) const {
        return definition.popupType.empty() ? 0 : std::hash<std::string>()(definition.popupType);
    }
};

namespace Kit {

// The root of a window that lies over the screen, and over the popups before it.
class UiPopup : public UiBaseItem<UiPopupType::PopupDefinition> {
public:
    static void Describe(Engine::Describer<UiPopup>& type) { type.Base<UiBaseItem>(); }
};

}  // namespace Kit
