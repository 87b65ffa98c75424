/*
 * Writes values into text by short patterns. Format copies plain letters, cuts out each
 * `{index:pattern}` and hands it to FormatValue::ToText, which picks a helper by the pattern's
 * first letter. The helpers build on std::to_chars, which knows no locale, so the decimal point
 * stays a point. A pattern that doesn't fit its value ends in Refuse, which throws FormatError.
 */
#include "engine/text/Format.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

namespace Engine {

namespace {

[[noreturn]] void Refuse(std::string_view pattern) {
    throw FormatError("\"" + std::string(pattern) + "\" is no pattern for this value.");
}

std::string Digits(uint64_t number, int base, size_t least) {
    char digits[64];
    const auto end = std::to_chars(digits, digits + sizeof(digits), number, base).ptr;
    const std::string text(digits, end);
    return std::string(text.size() < least ? least - text.size() : 0, '0') + text;
}

std::string Fixed(double number, int decimals) {
    // Halves go away from zero, as people round; the library takes them to the even digit.
    const double scaled = std::abs(number) * std::pow(10, decimals);
    // 2.5 without decimals would become 2; moved to the next double away from zero, it becomes 3.
    if (decimals <= 15 && scaled - std::floor(scaled) == 0.5) {
        number = std::nextafter(number, number < 0 ? -HUGE_VAL : HUGE_VAL);
    }
    char digits[512];  // the largest number has 309 before the point
    const auto end = std::to_chars(digits, digits + sizeof(digits), number, std::chars_format::fixed, decimals).ptr;
    std::string text(digits, end);
    // -0.001 with two decimals comes out as -0.00 and loses its sign here.
    if (text.starts_with('-') && text.find_first_not_of("-0.") == std::string::npos) text.erase(0, 1);
    return text;
}

std::string Rounded(double number, int digits) {
    char text[128];
    // Large or tiny numbers get an exponent: 1234567 to 3 digits is 1.23e+06.
    return {text, std::to_chars(text, text + sizeof(text), number, std::chars_format::general, digits).ptr};
}

// Digits for each 0, and for each # where the number has one.
std::string ByPlaces(double number, std::string_view pattern) {
    if (pattern.find_first_not_of("0#.") != std::string_view::npos) Refuse(pattern);
    const size_t point = std::min(pattern.find('.'), pattern.size());
    const std::string_view before = pattern.substr(0, point);
    const std::string_view after = point < pattern.size() ? pattern.substr(point + 1) : std::string_view();
    std::string text = Fixed(std::abs(number), static_cast<int>(after.size()));
    const bool isNegative = number < 0 && text.find_first_not_of("0.") != std::string::npos;

    const size_t least = static_cast<size_t>(std::ranges::count(after, '0'));
    // 2.5 by 0.0## starts as 2.500 and loses two zeros, as one decimal is a must.
    for (size_t i = after.size(); i > least && text.back() == '0'; --i) text.pop_back();
    if (text.back() == '.') text.pop_back();

    const size_t digits = std::min(text.find('.'), text.size());
    const size_t wanted = static_cast<size_t>(std::ranges::count(before, '0'));
    if (digits < wanted) text.insert(0, wanted - digits, '0');
    else if (wanted == 0 && text.front() == '0') text.erase(0, 1);
    return isNegative ? "-" + text : text;
}

}  // namespace

std::string FormatValue::ToText(std::string_view pattern) const {
    if (kind == Kind::Text) {
        if (!pattern.empty()) Refuse(pattern);
        return std::string(text);
    }
    if (pattern.empty() || pattern == "G") {
        if (kind == Kind::Whole) return std::to_string(whole);
        // Back to float first, or 0.1f would show the digits it has as a double.
        return kind == Kind::Single ? Engine::ToText(static_cast<float>(real)) : Engine::ToText(real);
    }
    const char type = pattern.front();
    // D and X use `whole` instead, as a double holds every integer exactly only up to 2^53.
    const double number = kind == Kind::Whole ? static_cast<double>(whole) : real;
    if (type == '0' || type == '#' || type == '.') return ByPlaces(number, pattern);

    std::optional<int64_t> count = type == 'F' ? 2 : 0;
    if (pattern.size() > 1) count = ParseInteger(pattern.substr(1));
    // The limit also keeps the text within the buffers of Fixed and Rounded.
    if (!count || *count < 0 || *count > 99) Refuse(pattern);
    if (type == 'F') return Fixed(number, static_cast<int>(*count));
    if (type == 'G') return Rounded(number, static_cast<int>(*count));
    if (kind != Kind::Whole) Refuse(pattern);
    const auto least = static_cast<size_t>(*count);
    const auto bits = static_cast<uint64_t>(whole);
    // Negated as unsigned, since the smallest int64_t has no positive counterpart; -5 by D2 gives
    // -05.
    if (type == 'D') return std::string(whole < 0 ? "-" : "") + Digits(whole < 0 ? 0 - bits : bits, 10, least);
    // A negative number shows its two's complement in 64 bits: -1 is sixteen Fs.
    if (type == 'X') return ToUpper(Digits(bits, 16, least));
    if (type == 'x') return Digits(bits, 16, least);
    Refuse(pattern);
}

std::string FormatNumber(const FormatValue& number, std::string_view pattern) { return number.ToText(pattern); }

std::string Format(std::string_view pattern, std::initializer_list<FormatValue> values) {
    std::string result;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char letter = pattern[i];
        if (letter != '{' && letter != '}') {
            result += letter;
        } else if (i + 1 < pattern.size() && pattern[i + 1] == letter) {
            result += letter;
            ++i;
        } else {
            const size_t end = pattern.find('}', i);
            // A single } outside a place is refused, as is a { that is never closed.
            if (letter == '}' || end == std::string_view::npos) Refuse(pattern);
            const std::string_view place = pattern.substr(i + 1, end - i - 1);
            // From {1:F1} `place` is 1:F1 and `colon` is 1; without a colon the value gets an
            // empty pattern.
            const size_t colon = std::min(place.find(':'), place.size());
            const auto number = ParseInteger(place.substr(0, colon));
            if (!number || *number < 0 || static_cast<size_t>(*number) >= values.size()) Refuse(pattern);
            const FormatValue& value = *(values.begin() + *number);
            result += value.ToText(colon < place.size() ? place.substr(colon + 1) : std::string_view());
            // The loop's own step then passes the closing brace.
            i = end;
        }
    }
    return result;
}

}  // namespace Engine
