#include "host/io/Base64Reader.h"

#include "host/io/Base64CharSet.h"

#include <algorithm>
#include <utility>

namespace Host {

int Base64Reader::ReadByte() {
    if (bufferLength < 8) {
        uint8_t characters[4];
        const size_t count = input.ReadFully(characters);
        if (count == 0) return -1;
        TakeGroup({characters, count});
    }
    return NextHeldByte();
}

size_t Base64Reader::Read(std::span<uint8_t> bytes) {
    size_t stored = 0;
    while (stored < bytes.size()) {
        if (bufferLength < 8 && bytes.size() - stored >= 3) {
            const size_t count = ReadGroups(bytes.subspan(stored));
            if (count == 0) break;
            stored += count;
        } else {
            const int byte = ReadByte();
            if (byte < 0) break;
            bytes[stored++] = static_cast<uint8_t>(byte);
        }
    }
    return stored;
}

// Takes many groups from the stream at a time, but none that there is no room for.
size_t Base64Reader::ReadGroups(std::span<uint8_t> bytes) {
    constexpr const uint8_t* values = Base64CharSet::DecodeLookup.data();
    uint8_t characters[4096];
    const size_t count = input.ReadFully({characters, std::min(bytes.size() / 3 * 4, sizeof(characters))});
    const size_t plainEnd = hasSeenPadding ? 0 : count / 4 * 4;

    uint8_t* to = bytes.data();
    size_t next = 0;
    for (; next < plainEnd; next += 4) {
        const uint8_t* group = characters + next;
        const int a = values[group[0]], b = values[group[1]], c = values[group[2]], d = values[group[3]];
        if ((a | b | c | d) >= Base64CharSet::MaxSize) break;
        *to++ = static_cast<uint8_t>(a << 2 | b >> 4);
        *to++ = static_cast<uint8_t>(b << 4 | c >> 2);
        *to++ = static_cast<uint8_t>(c << 6 | d);
    }
    for (; next < count; next += 4) {  // the padded end, or a fault
        TakeGroup({characters + next, std::min<size_t>(4, count - next)});
        while (bufferLength >= 8) *to++ = NextHeldByte();
    }
    return static_cast<size_t>(to - bytes.data());
}

void Base64Reader::TakeGroup(std::span<const uint8_t> characters) {
    uint32_t bits = 0;
    int length = 0;
    for (const uint8_t character : characters) {
        if (character == Base64CharSet::PadCharacter && length >= 8) {  // a group has at least one byte
            hasSeenPadding = true;
            continue;
        }
        const uint8_t value = Base64CharSet::DecodeLookup[character];
        if (value >= Base64CharSet::MaxSize || hasSeenPadding)
            throw Engine::FormatError("Non-valid character in base64");
        bits = bits << 6 | value;
        length += 6;
    }
    if (characters.size() < 4) throw EndOfStream();
    buffer = bits;
    bufferLength = length;
}

uint8_t Base64Reader::NextHeldByte() {
    bufferLength -= 8;
    return static_cast<uint8_t>(buffer >> bufferLength);
}

void Base64Reader::Dispose() {
    if (!std::exchange(isDisposed, true) && autoDisposeBaseStream) input.Dispose();
}

}  // namespace Host
