/*
 * Turns bytes into Base64 text and back, in pieces of any length. Both classes shift their input
 * into `held` and write whenever a group is full, at three bytes or four letters; the rest waits
 * for the next Add. Finish therefore has to follow the last piece: the encoder writes its rest
 * there, and the decoder makes sure that none is left.
 */
#include "engine/core/Base64.h"

#include "engine/core/Errors.h"

#include <array>

namespace Engine {

namespace {

constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr uint8_t noLetter = 64;

// The reverse of `letters`: 'A' gives 0, '/' gives 63, and bytes outside the alphabet, '=' among
// them, give noLetter.
constexpr std::array<uint8_t, 256> values = [] {
    std::array<uint8_t, 256> table{};
    table.fill(noLetter);
    for (size_t i = 0; i < letters.size(); ++i) table[static_cast<uint8_t>(letters[i])] = static_cast<uint8_t>(i);
    return table;
}();

// The first `count` of the four letters that stand for 24 bits.
void AddLetters(std::string& to, uint32_t bits, int count) {
    for (int i = 0; i < count; ++i) to += letters[(bits >> (18 - 6 * i)) & 63];
}

}  // namespace

void Base64Encoder::Add(std::span<const uint8_t> bytes, std::string& to) {
    to.reserve(to.size() + (bytes.size() + 2) / 3 * 4);
    for (const uint8_t byte : bytes) {
        held = held << 8 | byte;
        if (++heldBytes < 3) continue;
        AddLetters(to, held, 4);
        held = 0;
        heldBytes = 0;
    }
}

void Base64Encoder::Finish(std::string& to) {
    if (heldBytes > 0) {
        // Moves the rest to the top of the 24 bits. The single byte 0x4D is shifted by 16 and
        // gives two letters, so the text ends in "TQ==".
        AddLetters(to, held << (24 - 8 * heldBytes), heldBytes + 1);
        to.append(static_cast<size_t>(3 - heldBytes), '=');
    }
    *this = {};
}

void Base64Decoder::Add(std::string_view text, std::vector<uint8_t>& to) {
    to.reserve(to.size() + text.size() / 4 * 3);
    for (const char letter : text) {
        const uint8_t value = values[static_cast<uint8_t>(letter)];
        // One byte already takes two letters, so "=" can only be third or fourth in its group.
        const bool isFiller = letter == '=' && heldLetters >= 2;
        // `fillers` isn't cleared after a group, so nothing may follow the padding, not even in a
        // later Add.
        if (!isFiller && (value == noLetter || fillers > 0)) throw FormatError("Non-valid character in Base64.");
        held = held << 6 | (isFiller ? 0 : value);
        fillers += isFiller;
        if (++heldLetters < 4) continue;
        // Each filler stands for one byte less: "TQ==" has two, so only the top byte, 0x4D, is
        // written.
        for (int i = 0; i < 3 - fillers; ++i) to.push_back(static_cast<uint8_t>(held >> (16 - 8 * i)));
        held = 0;
        heldLetters = 0;
    }
}

void Base64Decoder::Finish() {
    // Noted before the reset, so the decoder can start anew even when this throws.
    const bool isCutOff = heldLetters > 0;
    *this = {};
    if (isCutOff) throw FormatError("The Base64 text is cut off.");
}

std::string ToBase64(std::span<const uint8_t> bytes) {
    std::string text;
    Base64Encoder encoder;
    encoder.Add(bytes, text);
    encoder.Finish(text);
    return text;
}

std::vector<uint8_t> FromBase64(std::string_view text) {
    std::vector<uint8_t> bytes;
    Base64Decoder decoder;
    decoder.Add(text, bytes);
    decoder.Finish();
    return bytes;
}

}  // namespace Engine
