#pragma once
#include "engine/core/Errors.h"
#include "host/utilities/IDisposable.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Host {

enum class SeekOrigin { Begin, Current, End };

// Bytes that are read or written one after another. What a stream can't do is a NotSupported.
class Stream : public IDisposable {
public:
    Stream() = default;
    Stream(const Stream&) = delete;
    Stream& operator=(const Stream&) = delete;

    virtual bool CanRead() const = 0;
    virtual bool CanWrite() const = 0;
    virtual bool CanSeek() const = 0;

    // How many bytes it gave. That may be fewer than there is room for, but none only at the end.
    virtual size_t Read(std::span<uint8_t> bytes) = 0;
    virtual int ReadByte();                      // -1 at the end
    size_t ReadFully(std::span<uint8_t> bytes);  // fewer only at the end
    std::vector<uint8_t> ReadToEnd();

    virtual void Write(std::span<const uint8_t> bytes) = 0;
    virtual void WriteByte(uint8_t byte) { Write({&byte, 1}); }
    virtual void Flush() {}

    virtual size_t Length() const = 0;
    virtual void SetLength(size_t length) = 0;
    virtual size_t Position() const = 0;
    virtual void SetPosition(size_t position) = 0;
    size_t Seek(int64_t offset, SeekOrigin origin);  // gives the new position

    // The stream's last use: it is disposed afterwards, also when that fails.
    std::vector<uint8_t> ReadToEndAndDispose();
    template <class Use>
    void DisposeAfter(const Use& use) {
        try {
            use();
        } catch (...) {
            DisposeQuietly();
            throw;
        }
        Dispose();
    }

private:
    void DisposeQuietly();
};

inline std::span<const uint8_t> BytesOf(std::string_view text) {
    return {reinterpret_cast<const uint8_t*>(text.data()), text.size()};
}

// Without the byte-order mark that some editors put before UTF-8.
std::string_view TextOf(std::span<const uint8_t> bytes);

// That part of a buffer; an ArgumentOutOfRange when it reaches beyond it.
template <class Byte>
std::span<Byte> PartOf(std::span<Byte> bytes, int offset, int count) {
    if (count <= 0) return {};
    if (offset < 0 || int64_t{offset} + count > std::ssize(bytes)) throw Engine::ArgumentOutOfRange("count");
    return bytes.subspan(static_cast<size_t>(offset), static_cast<size_t>(count));
}

}  // namespace Host
