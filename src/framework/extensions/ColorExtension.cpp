#include "framework/extensions/ColorExtension.h"

#include "engine/maths/Numbers.h"
#include "engine/maths/Random.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel::ColorExtension {

namespace {

std::pair<float, float> WeakestAndStrongest(const Colour& colour) {
    return std::minmax({colour.r, colour.g, colour.b});
}

}  // namespace

Colour RandomColor() {
    Random& random = Random::Shared();
    return {random.Unit(), random.Unit(), random.Unit(), 1};
}

Colour Shift(Colour colour, float amount) {
    for (float* channel : {&colour.r, &colour.g, &colour.b}) *channel = std::clamp(*channel + amount, 0.0f, 1.0f);
    return colour;
}

float GetHue(const Colour& colour) {
    const auto [r, g, b, a] = colour;
    if (AboutEqual(r, g) && AboutEqual(g, b)) return 0;
    const auto [min, max] = WeakestAndStrongest(colour);
    const float delta = max - min;
    const float sixths = AboutEqual(max, r)   ? (g - b) / delta
                         : AboutEqual(max, g) ? (b - r) / delta + 2
                                              : (r - g) / delta + 4;
    return std::fmod(sixths * 60 + (sixths < 0 ? 360 : 0), 360.0f);
}

float GetSaturation(const Colour& colour) {
    const auto [min, max] = WeakestAndStrongest(colour);
    if (AboutEqual(min, max)) return 0;
    return (max - min) / (GetBrightness(colour) <= 0.5f ? max + min : 2 - max - min);
}

float GetBrightness(const Colour& colour) {
    const auto [min, max] = WeakestAndStrongest(colour);
    return (min + max) / 2;
}

}  // namespace Tambrel::ColorExtension

namespace Tambrel::Color32Extension {

namespace {

Colour InShares(Color32 colour) { return Colour::FromBytes(colour.r, colour.g, colour.b, colour.a); }

}  // namespace

Color32 RandomColor() {
    const auto channel = [] { return static_cast<uint8_t>(Random::Shared().Int(0, 256)); };
    return {channel(), channel(), channel(), 255};
}

Color32 Shift(Color32 colour, uint8_t amount) {
    for (uint8_t* channel : {&colour.r, &colour.g, &colour.b}) {
        *channel = static_cast<uint8_t>(std::min(*channel + amount, 255));
    }
    return colour;
}

float GetHue(Color32 colour) { return ColorExtension::GetHue(InShares(colour)); }
float GetSaturation(Color32 colour) { return ColorExtension::GetSaturation(InShares(colour)); }
float GetBrightness(Color32 colour) { return ColorExtension::GetBrightness(InShares(colour)); }
std::string ToHex(Color32 colour) { return ColorExtension::ToHex(InShares(colour)); }

uint32_t ToUInt(Color32 colour) {
    return uint32_t{colour.a} << 24 | uint32_t{colour.r} << 16 | uint32_t{colour.g} << 8 | colour.b;
}
int32_t ToInt(Color32 colour) { return static_cast<int32_t>(ToUInt(colour)); }

Color32 ToColor32(uint32_t packed) {
    const auto byte = [packed](int shift) { return static_cast<uint8_t>(packed >> shift); };
    return {byte(16), byte(8), byte(0), byte(24)};
}

}  // namespace Tambrel::Color32Extension
