#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>

namespace Engine {

// One value to put into a text.
class FormatValue {
public:
    FormatValue(std::string_view text) : kind(Kind::Text), text(text) {}
    FormatValue(const char* text) : kind(Kind::Text), text(text) {}
    FormatValue(const std::string& text) : kind(Kind::Text), text(text) {}
    FormatValue(bool) = delete;
    FormatValue(std::integral auto number) : kind(Kind::Whole), whole(static_cast<int64_t>(number)) {}
    FormatValue(float number) : kind(Kind::Single), real(number) {}
    FormatValue(double number) : kind(Kind::Double), real(number) {}

    std::string ToText(std::string_view pattern) const;

private:
    enum class Kind { Text, Whole, Single, Double };
    Kind kind;
    std::string_view text;
    int64_t whole = 0;
    double real = 0;
};

// A number by a pattern, always with a decimal point, whatever the phone's language:
//
//     D2      at least two digits: 07              F1, F2     so many decimals: 3.5
//     X2      hexadecimal, at least two digits     0.0, 0.0#  a digit for each 0, and for each # where there is one
//     none    as short as it can be            G17        rounded to so many digits: 0.10000000000000001
std::string FormatNumber(const FormatValue& number, std::string_view pattern);

// Format("{0:D2}:{1:D2}", 3, 7) gives "03:07". Two braces stand for one.
std::string Format(std::string_view pattern, std::initializer_list<FormatValue> values);
template <class... Values>
std::string Format(std::string_view pattern, const Values&... values) {
    return Format(pattern, {FormatValue(values)...});
}

}  // namespace Engine
