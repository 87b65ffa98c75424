#include "host/io/Base64Writer.h"

#include "engine/core/Log.h"
#include "host/io/Base64CharSet.h"

#include <algorithm>
#include <utility>

namespace Host {

static void EncodeGroup(uint32_t bits, uint8_t* to) {
    constexpr const char* alphabet = Base64CharSet::EncodeLookup.data();
    to[0] = static_cast<uint8_t>(alphabet[bits >> 18]);
    to[1] = static_cast<uint8_t>(alphabet[bits >> 12 & 63]);
    to[2] = static_cast<uint8_t>(alphabet[bits >> 6 & 63]);
    to[3] = static_cast<uint8_t>(alphabet[bits & 63]);
}

Base64Writer::~Base64Writer() {
    try {
        Dispose();
    } catch (const std::exception& error) {
        Engine::Log::Error("The end of a Base64 text is lost: " + std::string(error.what()));
    }
}

void Base64Writer::Write(uint8_t byte) {
    buffer |= uint32_t{byte} << (16 - 8 * bufferIndex);
    isFlushed = false;
    if (++bufferIndex == 3) Flush();
}

void Base64Writer::Write(std::span<const uint8_t> bytes) {
    for (; bufferIndex > 0 && !bytes.empty(); bytes = bytes.subspan(1)) Write(bytes.front());

    // Whole groups go to the stream many at a time.
    uint8_t characters[4096];
    while (const size_t groups = std::min(bytes.size() / 3, sizeof(characters) / 4)) {
        for (size_t i = 0; i < groups; ++i) {
            const uint8_t* group = bytes.data() + 3 * i;
            EncodeGroup(static_cast<uint32_t>(group[0] << 16 | group[1] << 8 | group[2]), characters + 4 * i);
        }
        output.Write({characters, 4 * groups});
        bytes = bytes.subspan(3 * groups);
    }

    for (const uint8_t byte : bytes) Write(byte);
}

void Base64Writer::Flush() {
    if (isFlushed) return;
    uint8_t characters[4];
    EncodeGroup(buffer, characters);
    if (bufferIndex == 3) {
        buffer = 0, bufferIndex = 0, isFlushed = true;  // first, so that a stream's error leaves room for the next byte
        output.Write(characters);
        return;
    }
    characters[3] = Base64CharSet::PadCharacter;
    if (bufferIndex == 1) characters[2] = Base64CharSet::PadCharacter;
    const size_t start = output.Position();
    output.Write(characters);
    output.SetPosition(start);
    isFlushed = true;
}

void Base64Writer::Dispose() {
    if (std::exchange(isDisposed, true)) return;
    if (autoDisposeBaseStream) output.DisposeAfter([this] { Flush(); });
    else Flush();
}

}  // namespace Host
