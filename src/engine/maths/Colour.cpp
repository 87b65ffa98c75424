#include "engine/maths/Colour.h"

#include "engine/core/Digest.h"
#include "engine/core/Text.h"
#include "engine/maths/Numbers.h"

#include <algorithm>
#include <charconv>

namespace Engine {

namespace {

struct NamedColour {
    std::string_view name;
    uint32_t rgba;
};

// As web pages name them.
constexpr NamedColour names[] = {
    {"aqua", 0x00ffffff},        {"black", 0x000000ff},  {"blue", 0x0000ffff},     {"brown", 0xa52a2aff},
    {"clear", 0x00000000},       {"cyan", 0x00ffffff},   {"darkblue", 0x00008bff}, {"fuchsia", 0xff00ffff},
    {"gold", 0xffd700ff},        {"gray", 0x808080ff},   {"green", 0x008000ff},    {"grey", 0x808080ff},
    {"lightblue", 0xadd8e6ff},   {"lime", 0x00ff00ff},   {"magenta", 0xff00ffff},  {"maroon", 0x800000ff},
    {"navy", 0x000080ff},        {"olive", 0x808000ff},  {"orange", 0xffa500ff},   {"pink", 0xffc0cbff},
    {"purple", 0x800080ff},      {"red", 0xff0000ff},    {"silver", 0xc0c0c0ff},   {"teal", 0x008080ff},
    {"transparent", 0x00000000}, {"violet", 0xee82eeff}, {"white", 0xffffffff},    {"yellow", 0xffff00ff},
};

Colour FromPacked(uint32_t rgba) {
    return Colour::FromBytes(static_cast<uint8_t>(rgba >> 24), static_cast<uint8_t>(rgba >> 16),
                             static_cast<uint8_t>(rgba >> 8), static_cast<uint8_t>(rgba));
}

}  // namespace

std::optional<Colour> Colour::Parse(std::string_view text) {
    if (!text.starts_with('#')) {
        for (const NamedColour& known : names) {
            if (EqualsIgnoringCase(known.name, text)) return FromPacked(known.rgba);
        }
        return std::nullopt;
    }

    std::string digits(text.substr(1));
    if (digits.size() == 3) digits = std::string{text[1], text[1], text[2], text[2], text[3], text[3]};
    if (digits.size() == 6) digits += "ff";
    if (digits.size() != 8) return std::nullopt;
    uint32_t rgba = 0;
    const char* end = digits.data() + digits.size();
    const auto [stop, error] = std::from_chars(digits.data(), end, rgba, 16);
    return error == std::errc() && stop == end ? std::optional(FromPacked(rgba)) : std::nullopt;
}

Colour Colour::FromBytes(uint8_t r, uint8_t g, uint8_t b, uint8_t a) {
    return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f};
}

std::array<uint8_t, 4> Colour::ToBytes() const {
    const auto byte = [](float part) { return static_cast<uint8_t>(Round(std::clamp(part, 0.0f, 1.0f) * 255)); };
    return {byte(r), byte(g), byte(b), byte(a)};
}

std::string Colour::ToText() const { return "#" + ToUpper(ToHex(ToBytes())); }

bool Colour::operator==(const Colour& other) const {
    return AboutEqual(Vector4(r, g, b, a), Vector4(other.r, other.g, other.b, other.a));
}

Colour Lerp(const Colour& from, const Colour& to, float t) {
    t = std::clamp(t, 0.0f, 1.0f);
    return from + (to - from) * t;
}

}  // namespace Engine
