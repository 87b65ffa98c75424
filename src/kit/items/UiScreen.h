#pragma once
#include "kit/items/UiBaseItem.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace Kit::UiScreenType {

inline constexpr const char* Main = "Main";
inline constexpr const char* Ingame = "Ingame";
inline constexpr const char* ResultLose = "ResultLose";
inline constexpr const char* ResultWin = "ResultWin";
inline constexpr const char* ResultProgress = "ResultProgress";
inline constexpr const char* ChestRoom = "ChestRoom";
inline constexpr const char* SingleChest = "SingleChest";
inline constexpr const char* Collections = "Collections";
inline constexpr const char* Skins = "Skins";
inline constexpr const char* Shelter = "Shelter";
inline constexpr const char* ResultUnlock = "ResultUnlock";
inline constexpr const char* ThreeItemShop = "ThreeItemShop";
inline constexpr const char* PowerMeter = "PowerMeter";
inline constexpr const char* Roulette = "Roulette";
inline constexpr const char* Builder = "Builder";
inline constexpr const char* Gallery = "Gallery";

// The name of a screen: one of those above, or a game's own. Content writes it as plain text.
struct ScreenDefinition {
    ScreenDefinition() = default;
    ScreenDefinition(std::string name) : screenType(std::move(name)) {}
    ScreenDefinition(const char* name) : screenType(name) {}
    explicit operator const std::string&() const { return screenType; }
    bool operator==(const ScreenDefinition&) const = default;

    const std::string& ToText() const { return screenType; }
    static std::optional<ScreenDefinition> Parse(std::string_view text) { return ScreenDefinition(std::string(text)); }

    std::string screenType;
};

}  // namespace Kit::UiScreenType

template <>
struct std::hash<Kit::UiScreenType::ScreenDefinition> {
    size_t operator()(const Kit::UiScreenType::ScreenDefinition& definition) const {
        return definition.screenType.empty() ? 0 : std::hash<std::string>()(definition.screenType);
    }
};

namespace Kit {

// The root of a screen, of which one shows at a time.
class UiScreen : public UiBaseItem<UiScreenType::ScreenDefinition> {
public:
    static void Describe(Engine::Describer<UiScreen>& type) { type.Base<UiBaseItem>(); }
};

}  // namespace Kit
