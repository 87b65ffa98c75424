#pragma once
#include <optional>
#include <string_view>

namespace DevMenu {

// What a tester typed, if all of it is a number that the type can hold.
std::optional<int> ParseInt(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);

}  // namespace DevMenu
