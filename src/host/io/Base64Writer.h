#pragma once
#include "host/io/Stream.h"

namespace Host {

// Writes bytes to a stream as Base64 characters. The stream must outlive it.
class Base64Writer final : public IDisposable {
public:
    Base64Writer(Stream& output, bool autoDisposeBaseStream)
        : output(output), autoDisposeBaseStream(autoDisposeBaseStream) {}
    ~Base64Writer() override;  // disposes it; an error then is only logged
    Base64Writer(const Base64Writer&) = delete;
    Base64Writer& operator=(const Base64Writer&) = delete;

    Stream& BaseStream() const { return output; }
    bool AutoDisposeBaseStream() const { return autoDisposeBaseStream; }

    void Write(uint8_t byte);
    void Write(std::span<const uint8_t> bytes);
    void Write(std::span<const uint8_t> bytes, int offset, int count) { Write(PartOf(bytes, offset, count)); }

    // Afterwards the stream holds whole Base64 of all bytes so far. A last group of one or two bytes is padded, and
    // the stream is set back to its start so that further bytes replace it: that needs a stream that can seek.
    void Flush();
    void Dispose() override;  // flushes

private:
    Stream& output;
    bool autoDisposeBaseStream;
    uint32_t buffer = 0;  // the group's first byte in bits 23 to 16
    int bufferIndex = 0;  // how many bytes it has
    bool isDisposed = false, isFlushed = true;
};

}  // namespace Host
