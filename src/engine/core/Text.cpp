#include "engine/core/Text.h"

#include "engine/core/Numbers.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <type_traits>

namespace Engine {

namespace {

char Lower(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c + 32) : c; }
char Upper(char c) { return c >= 'a' && c <= 'z' ? static_cast<char>(c - 32) : c; }
bool IsSpace(char c) { return c == ' ' || (c >= '\t' && c <= '\r'); }

template <class Number>
std::optional<Number> Parse(std::string_view text) {
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    return NumberIn<Number>(text);
}

template <class Number>
std::string Shortest(Number number) {
    char buffer[64];
    char* const end = buffer + sizeof(buffer);
    // 100000 and 0.0001 read better than 1e+05 and 1e-04, though they are longer.
    constexpr Number highest = std::is_same_v<Number, float> ? 1e7 : 1e15;
    const bool isPlain = std::abs(number) >= Number(1e-4) && std::abs(number) < highest;
    return {buffer, (isPlain ? std::to_chars(buffer, end, number, std::chars_format::fixed)
                             : std::to_chars(buffer, end, number))
                        .ptr};
}

}  // namespace

bool EqualsIgnoringCase(std::string_view a, std::string_view b) { return std::ranges::equal(a, b, {}, Lower, Lower); }

std::string ToLower(std::string_view text) {
    std::string result(text);
    std::ranges::transform(result, result.begin(), Lower);
    return result;
}

std::string ToUpper(std::string_view text) {
    std::string result(text);
    std::ranges::transform(result, result.begin(), Upper);
    return result;
}

std::string Trim(std::string_view text) {
    while (!text.empty() && IsSpace(text.front())) text.remove_prefix(1);
    while (!text.empty() && IsSpace(text.back())) text.remove_suffix(1);
    return std::string(text);
}

std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    for (size_t at; (at = text.find(separator)) != std::string_view::npos; text.remove_prefix(at + 1)) {
        parts.emplace_back(text.substr(0, at));
    }
    parts.emplace_back(text);
    return parts;
}

std::string Join(const std::vector<std::string>& parts, std::string_view separator) {
    std::string text;
    for (size_t i = 0; i < parts.size(); ++i) {
        if (i) text += separator;
        text += parts[i];
    }
    return text;
}

std::string ReplaceAll(std::string text, std::string_view what, std::string_view with) {
    if (what.empty()) return text;
    for (size_t at = 0; (at = text.find(what, at)) != std::string::npos; at += with.size()) {
        text.replace(at, what.size(), with);
    }
    return text;
}

std::optional<int64_t> ParseInteger(std::string_view text) { return Parse<int64_t>(text); }
std::optional<double> ParseNumber(std::string_view text) { return Parse<double>(text); }

std::string ToText(float number) { return Shortest(number); }
std::string ToText(double number) { return Shortest(number); }

}  // namespace Engine
