#pragma once
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Bytes as letters and digits that any text can carry. Four letters stand for three bytes; "=" fills up the last four.
std::string ToBase64(std::span<const uint8_t> bytes);
// A text that isn't Base64, or is cut off, is a FormatError.
std::vector<uint8_t> FromBase64(std::string_view text);

// The same piece by piece, for what is too large to hold at once.
class Base64Encoder {
public:
    void Add(std::span<const uint8_t> bytes, std::string& to);
    void Finish(std::string& to);  // what is left over; the encoder can then start anew

private:
    uint32_t held = 0;
    int heldBytes = 0;
};

class Base64Decoder {
public:
    void Add(std::string_view text, std::vector<uint8_t>& to);
    void Finish();  // an error when the last four letters aren't complete

private:
    uint32_t held = 0;
    int heldLetters = 0;
    int fillers = 0;
};

}  // namespace Engine
