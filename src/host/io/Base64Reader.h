#pragma once
#include "host/io/Stream.h"

namespace Host {

// A stream ended in the middle of something.
class EndOfStream : public Engine::Error {
public:
    EndOfStream() : Error("Unexpected end of stream.") {}
};

// Reads bytes from a stream of Base64 characters, which must outlive it. Anything outside the alphabet is a
// FormatError, white space too, and so is padding anywhere but at the very end. A group that is cut off is an
// EndOfStream.
class Base64Reader final : public IDisposable {
public:
    Base64Reader(Stream& input, bool autoDisposeBaseStream)
        : input(input), autoDisposeBaseStream(autoDisposeBaseStream) {}
    Base64Reader(const Base64Reader&) = delete;
    Base64Reader& operator=(const Base64Reader&) = delete;

    Stream& BaseStream() const { return input; }
    bool AutoDisposeBaseStream() const { return autoDisposeBaseStream; }

    int ReadByte();  // -1 at the end
    // How many bytes it stored; fewer than asked for only at the end.
    size_t Read(std::span<uint8_t> bytes);
    int Read(std::span<uint8_t> bytes, int offset, int count) {
        return static_cast<int>(Read(PartOf(bytes, offset, count)));
    }

    void Dispose() override;

private:
    size_t ReadGroups(std::span<uint8_t> bytes);
    void TakeGroup(std::span<const uint8_t> characters);
    uint8_t NextHeldByte();

    Stream& input;
    bool autoDisposeBaseStream;
    uint32_t buffer = 0;
    int bufferLength = 0;  // how many of its low bits count
    bool hasSeenPadding = false, isDisposed = false;
};

}  // namespace Host
