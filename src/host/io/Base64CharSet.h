#pragma once
#include <array>
#include <cstdint>
#include <string_view>

namespace Host {

// The standard alphabet of RFC 4648.
struct Base64CharSet {
    static constexpr uint8_t MaxSize = 64;
    static constexpr uint8_t PadCharacter = '=';
    static constexpr std::string_view EncodeLookup = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

    // By a character's byte. MaxSize and more stands for one outside the alphabet, "=" too.
    static constexpr std::array<uint8_t, 256> DecodeLookup = [] {
        std::array<uint8_t, 256> values{};
        values.fill(66);
        for (uint8_t i = 0; i < MaxSize; ++i) values[static_cast<uint8_t>(EncodeLookup[i])] = i;
        return values;
    }();
};

}  // namespace Host
