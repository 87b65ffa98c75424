#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Letters A to Z only; other alphabets must match exactly.
bool EqualsIgnoringCase(std::string_view a, std::string_view b);
std::string ToLower(std::string_view text);
std::string ToUpper(std::string_view text);
std::string Trim(std::string_view text);
std::vector<std::string> Split(std::string_view text, char separator);
std::string Join(const std::vector<std::string>& parts, std::string_view separator);
std::string ReplaceAll(std::string text, std::string_view what, std::string_view with);

// The whole text must be the number. Always with a decimal point, whatever the phone's language.
std::optional<int64_t> ParseInteger(std::string_view text);
std::optional<double> ParseNumber(std::string_view text);

// The shortest text that reads back as the same number: 0.1, not 0.10000000149.
std::string ToText(float number);
std::string ToText(double number);

}  // namespace Engine
