/*
 * Prepares pixels in a fixed order: multiply by opacity, find out whether one byte per pixel is
 * enough, then halve down to one pixel. Multiplying comes first because the tones are judged by
 * its results, and because averages would otherwise take in the colour of invisible pixels.
 */
#include "engine/drawing/TextureLevels.h"

#include <algorithm>

namespace Engine {

namespace {

// Half as wide and high; an odd row or column more is left out.
template <size_t channels>
TextureLevels::Level Halve(const TextureLevels::Level& whole) {
    TextureLevels::Level half{std::max(whole.width / 2, 1), std::max(whole.height / 2, 1), {}};
    half.bytes.resize(static_cast<size_t>(half.width) * static_cast<size_t>(half.height) * channels);
    const size_t row = static_cast<size_t>(whole.width) * channels;
    // Where a side is one pixel long there is no neighbour, so the same pixel counts twice and the
    // average stays right. A 5 by 3 picture becomes 2 by 1, then 1 by 1.
    const size_t right = whole.width > 1 ? channels : 0, below = whole.height > 1 ? row : 0;
    uint8_t* to = half.bytes.data();
    for (int y = 0; y < half.height; ++y) {
        const uint8_t* from = whole.bytes.data() + static_cast<size_t>(y) * 2 * row;
        for (int x = 0; x < half.width; ++x, from += 2 * channels) {
            for (size_t c = 0; c < channels; ++c) {
                const int sum = from[c] + from[c + right] + from[c + below] + from[c + right + below];
                *to++ = static_cast<uint8_t>((sum + 2) / 4);
            }
        }
    }
    return half;
}

void MultiplyWithOpacity(std::vector<uint8_t>& pixels) {
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255) continue;
        // Adding 127 rounds to the nearest: 200 at opacity 128 gives 100.
        for (size_t c = 0; c < 3; ++c) pixels[i + c] = static_cast<uint8_t>((pixels[i + c] * alpha + 127) / 255);
    }
}

TextureLevels::Tones TonesOf(const std::vector<uint8_t>& pixels) {
    using Tones = TextureLevels::Tones;
    // White means that tone equals opacity after multiplying, as in 128 128 128 128. An opaque
    // white picture fits both and counts as White.
    bool isWhite = true, isOpaque = true;
    for (size_t i = 0; i < pixels.size() && (isWhite || isOpaque); i += 4) {
        const uint8_t tone = pixels[i], alpha = pixels[i + 3];
        if (pixels[i + 1] != tone || pixels[i + 2] != tone) return Tones::Colours;
        isWhite = isWhite && alpha == tone;
        isOpaque = isOpaque && alpha == 255;
    }
    return isWhite ? Tones::White : isOpaque ? Tones::Grey : Tones::Colours;
}

}  // namespace

TextureLevels::TextureLevels(int width, int height, std::vector<uint8_t> rgba) {
    MultiplyWithOpacity(rgba);
    tones = TonesOf(rgba);
    if (tones != Tones::Colours) {
        // Works in place, since the byte read is never behind the one written.
        for (size_t i = 0; i < rgba.size() / 4; ++i) rgba[i] = rgba[i * 4];
        rgba.resize(rgba.size() / 4);
        rgba.shrink_to_fit();
    }
    AddWithHalves({width, height, std::move(rgba)});
}

TextureLevels::TextureLevels(Level greys) : tones(Tones::Grey) { AddWithHalves(std::move(greys)); }

void TextureLevels::AddWithHalves(Level largest) {
    // The tones must be set by now, as they decide the bytes per pixel.
    const bool hasColours = tones == Tones::Colours;
    levels.push_back(std::move(largest));
    while (levels.back().width > 1 || levels.back().height > 1) {
        levels.push_back(hasColours ? Halve<4>(levels.back()) : Halve<1>(levels.back()));
    }
}

}  // namespace Engine
