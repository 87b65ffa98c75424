#pragma once
#include "host/io/Stream.h"

namespace Host {

// A stream over bytes of its own. They can still be looked at after it was disposed.
class MemoryStream final : public Stream {
public:
    MemoryStream() = default;
    explicit MemoryStream(std::span<const uint8_t> bytes) : held(bytes.begin(), bytes.end()) {}

    const std::vector<uint8_t>& Bytes() const { return held; }

    bool CanRead() const override { return isOpen; }
    bool CanWrite() const override { return isOpen; }
    bool CanSeek() const override { return isOpen; }
    size_t Read(std::span<uint8_t> bytes) override;
    void Write(std::span<const uint8_t> bytes) override;
    size_t Length() const override { return held.size(); }
    void SetLength(size_t length) override;
    size_t Position() const override { return position; }
    void SetPosition(size_t to) override;
    void Dispose() override { isOpen = false; }

private:
    void RequireOpen() const;

    std::vector<uint8_t> held;
    size_t position = 0;
    bool isOpen = true;
};

}  // namespace Host
