#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// Red, green, blue and opacity from 0 to 1, as a picture file or a designer writes them (sRGB).
struct Colour {
    float r = 0, g = 0, b = 0, a = 1;

    static const Colour White, Black, Clear;

    // From "#RGB", "#RRGGBB", "#RRGGBBAA" or a name such as "red".
    static std::optional<Colour> Parse(std::string_view text);
    static Colour FromBytes(uint8_t r, uint8_t g, uint8_t b, uint8_t a = 255);

    std::array<uint8_t, 4> ToBytes() const;  // red first; values outside 0 to 1 are held there
    std::string ToText() const;              // "#RRGGBBAA"
    Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }

    // Equal to the eye: small differences of calculation don't count.
    bool operator==(const Colour& other) const;
    Colour operator*(float factor) const { return {r * factor, g * factor, b * factor, a * factor}; }
    Colour operator*(const Colour& other) const { return {r * other.r, g * other.g, b * other.b, a * other.a}; }
    Colour operator+(const Colour& other) const { return {r + other.r, g + other.g, b + other.b, a + other.a}; }
    Colour operator-(const Colour& other) const { return {r - other.r, g - other.g, b - other.b, a - other.a}; }
};

// `t` is held between 0 and 1.
Colour Lerp(const Colour& from, const Colour& to, float t);

inline constexpr Colour Colour::White{1, 1, 1, 1};
inline constexpr Colour Colour::Black{0, 0, 0, 1};
inline constexpr Colour Colour::Clear{0, 0, 0, 0};

}  // namespace Engine
