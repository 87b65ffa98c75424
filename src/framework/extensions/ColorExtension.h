#pragma once
#include "engine/maths/Colour.h"

namespace Tambrel {

// A colour in bytes, as phones take it.
struct Color32 {
    uint8_t r = 0, g = 0, b = 0, a = 255;
    bool operator==(const Color32&) const = default;
};

namespace ColorExtension {

Engine::Colour RandomColor();                               // opaque
Engine::Colour Shift(Engine::Colour colour, float amount);  // lighter or darker, as far as it goes

// With one channel replaced.
inline Engine::Colour SetR(Engine::Colour c, float value) { return {value, c.g, c.b, c.a}; }
inline Engine::Colour SetG(Engine::Colour c, float value) { return {c.r, value, c.b, c.a}; }
inline Engine::Colour SetB(Engine::Colour c, float value) { return {c.r, c.g, value, c.a}; }
inline Engine::Colour SetA(Engine::Colour c, float value) { return c.WithAlpha(value); }

float GetHue(const Engine::Colour& colour);  // in degrees: 0 for red and for grey, 120 for green
float GetSaturation(const Engine::Colour& colour);
float GetBrightness(const Engine::Colour& colour);  // midway between the strongest and the weakest channel

inline std::string ToHex(const Engine::Colour& colour) { return colour.ToText(); }  // "#RRGGBBAA"

}  // namespace ColorExtension

// The same in bytes.
namespace Color32Extension {

Color32 RandomColor();
Color32 Shift(Color32 colour, uint8_t amount);

inline Color32 SetR(Color32 c, uint8_t value) { return {value, c.g, c.b, c.a}; }
inline Color32 SetG(Color32 c, uint8_t value) { return {c.r, value, c.b, c.a}; }
inline Color32 SetB(Color32 c, uint8_t value) { return {c.r, c.g, value, c.a}; }
inline Color32 SetA(Color32 c, uint8_t value) { return {c.r, c.g, c.b, value}; }

float GetHue(Color32 colour);
float GetSaturation(Color32 colour);
float GetBrightness(Color32 colour);

std::string ToHex(Color32 colour);

// Packed as 0xAARRGGBB.
uint32_t ToUInt(Color32 colour);
int32_t ToInt(Color32 colour);
Color32 ToColor32(uint32_t packed);

}  // namespace Color32Extension

}  // namespace Tambrel
