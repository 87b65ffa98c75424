#pragma once
#include <charconv>
#include <limits>
#include <locale>
#include <optional>
#include <sstream>
#include <string>
#include <string_view>
#include <type_traits>

namespace Engine {

// The whole text must be the number, without a plus. Always with a decimal point, whatever the phone's language.
template <class Number>
std::optional<Number> NumberIn(std::string_view text) {
    Number number{};
    if constexpr (std::is_floating_point_v<Number>) {
        // std::from_chars reads only integers on phones, and a stream doesn't know these two words.
        const std::string_view word = text.substr(text.starts_with('-') ? 1 : 0);
        if (word == "nan") return std::numeric_limits<Number>::quiet_NaN();
        if (word == "inf") return std::numeric_limits<Number>::infinity() * (text == word ? 1 : -1);
        std::istringstream stream{std::string(text)};
        stream.imbue(std::locale::classic());
        stream >> std::noskipws >> number;
        if (stream.fail() || !stream.eof() || text[0] == '+') return std::nullopt;
    } else {
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    }
    return number;
}

}  // namespace Engine
